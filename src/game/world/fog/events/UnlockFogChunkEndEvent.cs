using OrvoFramework.Core.Event;

namespace OrvoGame.World;

/// <summary>The chunk is gone; its last tiles may still be settling.</summary>
public sealed class UnlockFogChunkEndEvent(int id) : BaseEvent
{
    public int Id { get; } = id;
}
