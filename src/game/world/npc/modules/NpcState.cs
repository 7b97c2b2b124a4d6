/*
 * State bits that NpcDataModule combines; each value but None has its own.
 */
namespace OrvoGame.World.Npc;

[Flags]
public enum NpcState
{
    None = 0,
    Moved = 1,
    Collect = 2,
    BeAttack = 4,
}
