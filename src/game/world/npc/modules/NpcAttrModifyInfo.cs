namespace OrvoGame.World.Npc;

/// <summary>A change that can be taken back: the amounts of all are added, then their factors multiplied.</summary>
/// <param name="Percent">A factor; 1 changes nothing.</param>
public readonly record struct NpcAttrModifyInfo(NpcAttrIndex Index, float Percent, float Base);
