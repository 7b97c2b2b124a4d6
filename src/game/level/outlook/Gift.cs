using OrvoGame.Config.World;
using OrvoGame.World.Stone;

namespace OrvoGame.Level;

/// <summary>Something that a thing can turn into or give on an isle.</summary>
/// <param name="Count">The most, at each use.</param>
/// <param name="Ground">Where it comes; none for anywhere.</param>
/// <param name="Ruin">What has to be brought for it.</param>
internal readonly record struct Gift(
    int ID, int Count, GiftWay Way, StoneKind Ground = StoneKind.None, ElementUpCfg? Ruin = null);
