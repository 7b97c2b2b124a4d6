using OrvoGame.Config.World;

namespace OrvoGame.World.Build.Item;

/// <summary>Things of one kind that an upgrade asks for.</summary>
/// <param name="Price">The gems that stand for one that is missing.</param>
public readonly record struct UpgradeNeed(int ElementID, int Count, int Price)
{
    public static UpgradeNeed[] Of(ElementUpCfg row) => row.ElementCost is [not 0, ..] numbers
        ? [.. numbers.Chunk(3).Select(static part => new UpgradeNeed(part[0], part[1], part[2]))]
        : [];
}
