using OrvoFramework.Core.Event;

namespace OrvoGame.World;

/// <summary>The last word of every load and unload, about the world that came or went.</summary>
public sealed class WorldStateChangedEvent(int worldIndex) : BaseEvent
{
    public int WorldIndex { get; } = worldIndex;
}
