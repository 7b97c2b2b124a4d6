using OrvoFramework.Core.Event;

namespace OrvoGame.World;

/// <summary>A new key has brought a chunk within reach.</summary>
public sealed class FogChunkValueReachedEvent(int id) : BaseEvent
{
    public int Id { get; } = id;
}
