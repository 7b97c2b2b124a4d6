/*
 * Carries a pushed unit and whether it is a new one.
 */
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public sealed class PushNpcEvent(BaseNpc master, bool isNew) : NpcEvent(master)
{
    public bool IsNew { get; } = isNew;
}
