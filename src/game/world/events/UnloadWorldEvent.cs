/*
 * Announces the unloading of a world, named by its index.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class UnloadWorldEvent(int worldIndex) : BaseEvent
{
    public int WorldIndex { get; } = worldIndex;
}
