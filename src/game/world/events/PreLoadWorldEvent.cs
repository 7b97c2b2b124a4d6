using OrvoFramework.Core.Event;

namespace OrvoGame.World;

/// <summary>The new world exists, but nothing lies in it yet.</summary>
public sealed class PreLoadWorldEvent(int worldIndex) : BaseEvent
{
    public int WorldIndex { get; } = worldIndex;
}
