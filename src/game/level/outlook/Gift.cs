using OrvoGame.Config.World;

namespace OrvoGame.Level;

/// <summary>Something that a thing can turn into or give on an isle.</summary>
/// <param name="Count">The most, at each use.</param>
/// <param name="Ruin">What has to be brought for it.</param>
internal readonly record struct Gift(int ID, int Count, GiftWay Way, ElementUpCfg? Ruin = null);
