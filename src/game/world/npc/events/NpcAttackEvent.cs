/*
 * Carries the attacker, its target and a force flag, fixed once built.
 */
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public sealed class NpcAttackEvent(BaseNpc master, WorldBaseEntity target, bool isForce) : NpcEvent(master)
{
    public WorldBaseEntity Target { get; } = target;

    public bool IsForce { get; } = isForce;
}
