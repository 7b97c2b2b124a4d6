/*
 * Base for events about one unit, which Master holds unchanged.
 */
using OrvoFramework.Core.Event;
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public abstract class NpcEvent(BaseNpc master) : BaseEvent
{
    public BaseNpc Master { get; } = master;
}
