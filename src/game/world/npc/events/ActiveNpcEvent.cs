/*
 * Carries a unit and its active flag to the listeners.
 */
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public sealed class ActiveNpcEvent(BaseNpc master, bool isActive) : NpcEvent(master)
{
    public bool IsActive { get; } = isActive;
}
