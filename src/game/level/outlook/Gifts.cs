using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Stone;

namespace OrvoGame.Level;

/// <summary>All that the tables let come of a thing or a worker.</summary>
internal static class Gifts
{
    /// <param name="grounds">Those of the isle.</param>
    public static Gift[] Of(int id, HashSet<StoneKind> grounds)
    {
        if (ConfigManager.Npc[id] is { } npc)
            return [.. Drawn(npc.DeadReward?.Items, GiftWay.Once), .. Drawn(npc.Merge?.GetItemList(), GiftWay.Once)];
        if (ConfigManager.Element[id] is not { } thing)
            return [];
        return
        [
            .. Drawn(thing.DeadReward?.Items, GiftWay.Once),
            .. Drawn(thing.Merge?.Items, thing.Kind == ElementKind.BuildSite ? GiftWay.Once : GiftWay.Merge),
            .. ConfigManager.Fission[thing.FissionID] is { } producer
                ? Produced(producer, grounds.Contains(producer.Kind))
                : [],
            .. OfKind(thing),
        ];
    }

    /// <summary>Of a new one.</summary>
    public static int TapsOf(int id) => ConfigManager.Fission[ConfigManager.Element[id]?.FissionID ?? 0] switch
    {
        null or { ClickProducer: null, ClickKindProducer: null } => 0,
        { ClickInterval: [.., > 0] } => Outlook.Plenty,
        { ClickLimits: { Length: > 0 } limits } => limits.Max(),
        _ => 0,
    };

    public static IEnumerable<Gift> InOrb(int orb) => ConfigManager.Orb[orb] is { } row
        ? LootOrbLayer.ReadContent(row)?.Select(static item => new Gift(item.ID, item.Count, GiftWay.Once)) ?? []
        : [];

    private static IEnumerable<Gift> Drawn(IEnumerable<WeightItem>? items, GiftWay way, int times = 1) =>
        items?.Select(item => new Gift(item.ID, item.Count * times, way)) ?? [];

    private static IEnumerable<Gift> Produced(FissionCfgLine producer, bool hasHome)
    {
        return
        [
            new Gift(producer.NextID, 1, GiftWay.Once),
            .. Either(producer.ClickProducer, producer.ClickKindProducer, GiftWay.Tap, 1),
            .. Either(
                producer.CollectProducer, producer.CollectKindProducer, GiftWay.Work,
                UsesOf(producer, FissionType.Collect)),
            .. Either(
                producer.AutoProducer, producer.AutoKindProducer, GiftWay.Once,
                producer.AutoLimit < 0 ? UsesOf(producer, FissionType.Auto) : producer.AutoLimit),
        ];

        IEnumerable<Gift> Either(WeightCalculator? abroad, WeightCalculator? atHome, GiftWay way, int times) =>
        [
            .. Drawn(abroad?.GetItemList(), way, times),
            .. Drawn(hasHome ? atHome?.GetItemList() : null, way, times),
        ];
    }

    private static int UsesOf(FissionCfgLine producer, FissionType way) =>
        producer.Type == way && producer.Count > 0 ? producer.Count : Outlook.Plenty;

    private static IEnumerable<Gift> OfKind(ElementCfgLine thing) => thing.Kind switch
    {
        ElementKind.Box => InBox(int.Parse(thing.Params)),
        ElementKind.OrbContainer => (MiscHelper.ParseArray(thing.Params) ?? []).SelectMany(InOrb),
        ElementKind.ElementUp => Grown(ConfigManager.ElementUp[int.Parse(thing.Params)]),
        ElementKind.TransPortal => HomeManager.GetWorldInfo().NpcInfo.NpcInfoList
            .Select(static npc => npc.ID).Distinct().Select(static id => new Gift(id, 1, GiftWay.Once)),
        ElementKind.BuildJar => [new Gift(int.Parse(thing.Params), 1, GiftWay.Once)],
        _ => [],
    };

    private static IEnumerable<Gift> InBox(int kind) =>
        ConfigManager.Box[ConfigManager.BoxKind[kind]?.LevelReward ?? 0] is { } box
            ? box.RewardList.Zip(box.CountList)
                .SelectMany(static lot => Drawn(lot.First?.GetItemList(), GiftWay.Once, lot.Second))
            : [];

    /// <summary>Gems stand for what others than ruins ask for.</summary>
    private static IEnumerable<Gift> Grown(ElementUpCfg? row)
    {
        if (row is null)
            return [];
        var way = row.IsRuin ? GiftWay.Mend : GiftWay.Once;
        return [new Gift(row.NextID, 1, way, row), new Gift(row.RewardID, row.RewardCount, way, row)];
    }
}
