/*
 * Turns the table rows of an id into a flat list of gifts, each with a best-case count and the way
 * its uses are counted. Outlook keeps what Of returns and multiplies it by the uses in stock,
 * while Stock asks TapsOf for the taps of new things. Of gathers death rewards, merges, production
 * and what the element's kind adds. Ids and counts of zero or less may appear in the result, and
 * Stock.Add drops them.
 */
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
    public static Gift[] Of(int id)
    {
        // The worker table comes first, so an id found there never reaches the element table.
        if (ConfigManager.Npc[id] is { } npc)
            return [.. Drawn(npc.DeadReward?.Items, GiftWay.Once), .. Drawn(npc.Merge?.GetItemList(), GiftWay.Once)];
        if (ConfigManager.Element[id] is not { } thing)
            return [];
        // A build site's merge items count once per piece; with Merge they would need a whole
        // group of kin and could start a combo.
        return
        [
            .. Drawn(thing.DeadReward?.Items, GiftWay.Once),
            .. Drawn(thing.Merge?.Items, thing.Kind == ElementKind.BuildSite ? GiftWay.Once : GiftWay.Merge),
            .. ConfigManager.Fission[thing.FissionID] is { } producer ? Produced(producer) : [],
            .. OfKind(thing),
        ];
    }

    /// <summary>Of a new one.</summary>
    public static int TapsOf(int id) => TapperOf(id)?.ClickLimits is { Length: > 0 } limits
        ? limits.Max() + RefillsOf(id)
        : 0;

    /// <summary>The taps that come back.</summary>
    public static int RefillsOf(int id) => TapperOf(id)?.ClickInterval is [> 0 and var seconds, ..]
        ? Patience.RoundsOf(seconds)
        : 0;

    public static IEnumerable<Gift> InOrb(int orb) => ConfigManager.Orb[orb] is { } row
        ?
        [
            new Gift(LootOrbItemInfo.BlessingID, Math.Min(row.BlessingValue, 1), GiftWay.Once),
            .. LootOrbLayer.ReadContent(row)?.Select(static item => new Gift(item.ID, item.Count, GiftWay.Once)) ?? [],
        ]
        : [];

    /// <summary>
    /// Without a click producer there are no taps, whatever limits or intervals the row holds.
    /// </summary>
    private static FissionCfgLine? TapperOf(int id) =>
        ConfigManager.Fission[ConfigManager.Element[id]?.FissionID ?? 0] is { } producer
        && (producer.ClickProducer ?? producer.ClickKindProducer) is not null
            ? producer
            : null;

    private static IEnumerable<Gift> Drawn(IEnumerable<WeightItem>? items, GiftWay way, int times = 1) =>
        items?.Select(item => new Gift(item.ID, item.Count * times, way)) ?? [];

    private static IEnumerable<Gift> Produced(FissionCfgLine producer)
    {
        // Work and automatic production multiply their rounds into the count, as each thing is
        // counted once. With an interval of 600 seconds there are 1 + 1800 / 600 = 4 rounds, and
        // an AutoLimit of 3 lowers that to 3.
        return
        [
            new Gift(producer.NextID, 1, GiftWay.Once, producer.RestsAtHomeOnly ? producer.Kind : StoneKind.None),
            .. Either(producer.ClickProducer, producer.ClickKindProducer, GiftWay.Tap, 1),
            .. Either(
                producer.CollectProducer, producer.CollectKindProducer, GiftWay.Work,
                UsesOf(producer, FissionType.Collect)),
            .. Either(
                producer.AutoProducer, producer.AutoKindProducer, GiftWay.Once,
                Math.Min(
                    producer.AutoLimit < 0 ? UsesOf(producer, FissionType.Auto) : producer.AutoLimit,
                    producer.AutoInterval is [> 0 and var seconds, ..] ? Patience.RoundsOf(seconds) : Stock.Plenty)),
        ];

        // One draw gives one of the list, and at home so much more.
        IEnumerable<Gift> Either(WeightCalculator? abroad, WeightCalculator? atHome, GiftWay way, int times)
        {
            // Outlook adds both gifts up on home ground, so the second holds only the difference.
            // With 1 abroad, 3 at home and 4 times, that is 4 anywhere and 8 more at home, 12 in
            // all. A difference of zero or less adds nothing.
            var (less, more) = (MostOf(abroad), MostOf(atHome));
            return
            [
                .. less.Select(most => new Gift(most.Key, most.Value * times, way)),
                .. more.Select(most => new Gift(
                    most.Key, (most.Value - less.GetValueOrDefault(most.Key)) * times, way, producer.Kind)),
            ];
        }
    }

    /// <summary>
    /// An id listed twice, with counts 1 and 3, keeps 3, since one draw never gives both.
    /// </summary>
    private static Dictionary<int, int> MostOf(WeightCalculator? draw) =>
        draw?.GetItemList().GroupBy(static item => item.ID)
            .ToDictionary(static kind => kind.Key, static kind => kind.Max(static item => item.Count)) ?? [];

    /// <summary>
    /// The row's Count limits only the way that its Type names; for others, or at zero or less,
    /// Plenty stands for no limit.
    /// </summary>
    private static int UsesOf(FissionCfgLine producer, FissionType way) =>
        producer.Type == way && producer.Count > 0 ? producer.Count : Stock.Plenty;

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

    /// <summary>
    /// Each draw is paired with its count, and a surplus on either side is ignored. A draw with a
    /// single item is certain, so it stays even when luck is left out.
    /// </summary>
    private static IEnumerable<Gift> InBox(int kind) =>
        ConfigManager.Box[ConfigManager.BoxKind[kind]?.LevelReward ?? 0] is { } box
            ? box.RewardList.Zip(box.CountList, static (draw, count) => Drawn(
                draw?.GetItemList(), draw?.GetItemList().Count > 1 ? GiftWay.Luck : GiftWay.Once, count))
                .SelectMany(static lot => lot)
            : [];

    /// <summary>Gems stand for what others than ruins ask for.</summary>
    private static IEnumerable<Gift> Grown(ElementUpCfg? row)
    {
        if (row is null)
            return [];
        var way = row.IsRuin ? GiftWay.Mend : GiftWay.Once;
        // Both gifts carry the row because Outlook limits mending by its needs: 7 pieces at 3 each
        // mend 2 ruins at most.
        return [new Gift(row.NextID, 1, way, Ruin: row), new Gift(row.RewardID, row.RewardCount, way, Ruin: row)];
    }
}
