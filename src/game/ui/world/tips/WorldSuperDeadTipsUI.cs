namespace OrvoGame.UI.World;

/// <summary>Tells that a merge heals this tile and blessing can't; its layout has the words.</summary>
public sealed class WorldSuperDeadTipsUI : WorldBaseTipsUI;
