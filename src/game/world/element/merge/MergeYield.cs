using OrvoFramework.Core.Log;
using OrvoGame.Config.World;

namespace OrvoGame.World.Element;

/// <summary>What a group of some size gives: two for every five, one for three or four more.</summary>
/// <param name="Draws">From the merge table.</param>
/// <param name="Kept">Handed back unmerged.</param>
/// <param name="Bonuses">Results that are praised as extra.</param>
internal readonly record struct MergeYield(int Draws, int Kept, int Bonuses)
{
    public const int SmallestGroup = 3;

    /// <summary>What tasks for "five at once" want.</summary>
    public const int LargeGroup = 5;

    public static MergeYield Of(int count)
    {
        var (fives, rest) = Math.DivRem(count, 5);
        return new MergeYield(
            2 * fives + (rest >= 3 ? 1 : 0), rest is 2 or 4 ? 1 : 0, Math.Max(fives - (rest is 1 or 2 ? 1 : 0), 0));
    }

    /// <summary>The ids of all results, the kept ones last; none when the element has no merge table.</summary>
    public List<int> DrawResults(ElementCfgLine cfg)
    {
        var results = new List<int>();
        if (cfg.Merge is null)
        {
            OLogger.OError("{0} merge info null", cfg.ID);
            return results;
        }

        for (var i = 0; i < Draws; i++)
            foreach (var item in cfg.Merge.Calculate())
                results.AddRange(Enumerable.Repeat(item.ID, item.Count));
        results.AddRange(Enumerable.Repeat(cfg.ID, Kept));
        return results;
    }
}
