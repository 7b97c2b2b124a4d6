using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace Tolvan.Play.Habits;

/// <summary>What comes of what, as the tables tell it.</summary>
internal static class Recipes
{
    /// <summary>0 for what doesn't merge.</summary>
    public static int Next(int id) =>
        ConfigManager.Element[id] is { Merge: { } merge } row && ((ElementState)row.State).HasFlag(ElementState.Merge)
            ? merge.Items.First().ID
            : 0;

    /// <summary>The same for all look-alikes that merge into the same.</summary>
    public static int KinOf(int id) =>
        ConfigManager.Element[id] is { TypeID: var type } && type != id && Next(type) == Next(id) ? type : id;

    /// <summary>It, and all that merging makes of it, in that order.</summary>
    public static IEnumerable<int> Chain(int id)
    {
        for (var seen = new HashSet<int>(); id != 0 && seen.Add(id); id = Next(id))
            yield return id;
    }

    /// <summary>All that merge with one of it.</summary>
    public static List<ElementMainEntity> Alike(Glance map, int id)
    {
        var type = ConfigManager.Element[id]?.TypeID;
        return map.Things.FindAll(thing => thing.TypeID == type);
    }

    public static IEnumerable<int> Collected(int id) =>
        Ids(Producer(id)?.CollectProducer, Producer(id)?.CollectKindProducer);

    public static IEnumerable<int> Tapped(int id) => Ids(Producer(id)?.ClickProducer, Producer(id)?.ClickKindProducer);

    /// <summary>What time makes of it; 0 for what stays as it is.</summary>
    public static int Later(int id) => Producer(id) is { Type: FissionType.Time } line ? line.NextID : 0;

    /// <summary>The finished building of a site; 0 for anything else.</summary>
    public static int Built(int id) =>
        ConfigManager.Element[id] is { Kind: ElementKind.BuildSite, Merge: { } merge } ? merge.Items.First().ID : 0;

    /// <summary>How many pieces make so many of the next, by fives where that can be.</summary>
    public static int PiecesFor(int results) => results / 2 * 5 + results % 2 * 3;

    private static FissionCfgLine? Producer(int id) => ConfigManager.Fission[ConfigManager.Element[id]?.FissionID ?? 0];

    private static IEnumerable<int> Ids(params WeightCalculator?[] lists) =>
        lists.SelectMany(static list => list?.GetItemList() ?? []).Select(static item => item.ID);
}
