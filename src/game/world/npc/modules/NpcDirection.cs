/*
 * The sides a figure can face; NpcAnimation mirrors it for Left.
 */
namespace OrvoGame.World.Npc;

public enum NpcDirection : byte
{
    None,
    Left,
    Right,
}
