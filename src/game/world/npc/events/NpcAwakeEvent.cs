/*
 * Carries the woken unit as MasterNpc, deriving from BaseEvent, not NpcEvent.
 */
using OrvoFramework.Core.Event;
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public sealed class NpcAwakeEvent(BaseNpc masterNpc) : BaseEvent
{
    public BaseNpc MasterNpc { get; } = masterNpc;
}
