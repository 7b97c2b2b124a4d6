/*
 * Carries the sleeping unit as MasterNpc, deriving from BaseEvent, not NpcEvent.
 */
using OrvoFramework.Core.Event;
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public sealed class NpcSleepEvent(BaseNpc masterNpc) : BaseEvent
{
    public BaseNpc MasterNpc { get; } = masterNpc;
}
