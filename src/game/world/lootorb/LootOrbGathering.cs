using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World.Element;

namespace OrvoGame.World.LootOrb;

/// <summary>Keeps a rich week from hiding the map: the smallest orbs join, and what is in them merges by fives.</summary>
internal static class LootOrbGathering
{
    public const int MostOrbs = 30;
    private const int OrbNameID = 46780;
    private const int Five = 5;

    /// <summary>Null when there are few enough. The newest stays as it is, to be seen.</summary>
    public static (LootOrbInfo Into, LootOrbInfo Emptied)? JoinTwo(List<LootOrbInfo> orbs, LootOrbInfo? spared)
    {
        if (orbs.Count <= MostOrbs)
            return null;
        var smallest = orbs.Take(orbs.Count - 1).Where(orb => orb != spared)
            .OrderBy(static orb => orb.ItemList.Count).Take(2).OrderBy(orbs.IndexOf).ToList();
        var (into, emptied) = (smallest[0], smallest[1]);
        orbs.Remove(emptied);
        into.ItemList.AddRange(emptied.ItemList);
        into.SetNameID(OrbNameID);
        into.SetQuality((LootOrbQuality)Math.Max((byte)into.Quality, (byte)emptied.Quality));
        return (into, emptied);
    }

    public static void Tidy(LootOrbInfo orb)
    {
        while (orb.ItemList.GroupBy(static item => item.ID).FirstOrDefault(CanMerge) is { } kind)
            Merge(orb.ItemList, kind.Key);
    }

    private static bool CanMerge(IGrouping<int, LootOrbItemInfo> kind) =>
        kind.Count() >= Five && ConfigManager.Element[kind.Key] is { Merge: not null } row && IsEveryday(row);

    /// <summary>Elders and buildings wait for the player, and so does whatever nobody has seen yet.</summary>
    private static bool IsEveryday(ElementCfgLine row) => row.Quality < WorldQuality.Legendary
        && row.Kind is ElementKind.Normal or ElementKind.Egg or ElementKind.Box or ElementKind.BlessingOrb
            or ElementKind.Coin or ElementKind.Wood or ElementKind.Gem
        && row.Merge!.Items.All(static next => HomeManager.ChainSys.IsUnlock(next.ID));

    private static void Merge(List<LootOrbItemInfo> items, int id)
    {
        foreach (var piece in items.Where(item => item.ID == id).Take(Five).ToList())
            items.Remove(piece);
        foreach (var result in MergeYield.Of(Five).DrawResults(ConfigManager.Element[id]!))
            items.Add(new LootOrbItemInfo(result));
    }
}
