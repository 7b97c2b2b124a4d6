/*
 * Numbers the attributes by their place in NpcAttribute's value array.
 */
namespace OrvoGame.World.Npc;

public enum NpcAttrIndex : byte
{
    Attack,
    AttackSpeed,
    AttackRange,
    MoveSpeed,
    QuickMoveSpeed,
    BuildSpeed,
    CollectSpeed,
    Radius,
    /// <summary>
    /// Gives the number of attributes, here 8, only while it stands last.
    /// </summary>
    Count,
}
