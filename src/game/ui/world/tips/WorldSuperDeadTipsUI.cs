namespace OrvoGame.UI.World;

/// <summary>Tells that only a merge heals this tile; its layout has the words.</summary>
public sealed class WorldSuperDeadTipsUI : WorldBaseTipsUI;
