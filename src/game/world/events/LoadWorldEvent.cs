/*
 * Announces the loading of a world, named by its index.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class LoadWorldEvent(int worldIndex) : BaseEvent
{
    public int WorldIndex { get; } = worldIndex;
}
