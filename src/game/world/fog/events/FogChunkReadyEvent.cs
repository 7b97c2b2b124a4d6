using OrvoFramework.Core.Event;

namespace OrvoGame.World;

/// <summary>A chunk shows that it can be opened.</summary>
public sealed class FogChunkReadyEvent(int id) : BaseEvent
{
    public int Id { get; } = id;
}
