using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Level;

/// <summary>The most that all things of a kind can give or turn into on an isle, but for merging them.</summary>
internal static class Gifts
{
    public static IEnumerable<(int Id, int Count)> Of(int id, Outlook outlook)
    {
        var count = outlook.Count(id);
        if (ConfigManager.Npc[id] is { } npc)
            return Times(count, [.. npc.DeadReward?.Items ?? [], .. npc.Merge?.GetItemList() ?? []]);
        return ConfigManager.Element[id] is { } thing
            ?
            [
                .. Times(count, thing.DeadReward?.Items),
                .. ConfigManager.Fission[thing.FissionID] is { } producer ? Produced(producer, id, outlook) : [],
                .. OfKind(thing, count, outlook),
            ]
            : [];
    }

    /// <summary>Of a new one.</summary>
    public static int TapsOf(int id) => ConfigManager.Fission[ConfigManager.Element[id]?.FissionID ?? 0] switch
    {
        null or { ClickProducer: null, ClickKindProducer: null } => 0,
        { ClickInterval: [.., > 0] } => Outlook.Plenty,
        { ClickLimits: { Length: > 0 } limits } => limits.Max(),
        _ => 0,
    };

    public static IEnumerable<(int Id, int Count)> InOrb(int orb) =>
        LootOrbLayer.ParseCfg(Vector2.Zero, orb)?.ItemList.Select(static item => (item.ID, 1)) ?? [];

    private static IEnumerable<(int, int)> Times(int times, IEnumerable<WeightItem>? items) =>
        items?.Select(item => (item.ID, item.Count * Math.Min(times, Outlook.Plenty))) ?? [];

    private static IEnumerable<(int, int)> Produced(FissionCfgLine producer, int id, Outlook outlook)
    {
        var (count, hasHome) = (outlook.Count(id), outlook.Grounds.Contains(producer.Kind));
        return
        [
            (producer.NextID, count),
            .. Times(outlook.CountTaps(id), Either(producer.ClickProducer, producer.ClickKindProducer)),
            .. Times(
                outlook.HasWorkers ? count * UsesOf(producer, FissionType.Collect) : 0,
                Either(producer.CollectProducer, producer.CollectKindProducer)),
            .. Times(
                count * (producer.AutoLimit < 0 ? UsesOf(producer, FissionType.Auto) : producer.AutoLimit),
                Either(producer.AutoProducer, producer.AutoKindProducer)),
        ];

        IEnumerable<WeightItem> Either(WeightCalculator? abroad, WeightCalculator? atHome) =>
            [.. abroad?.GetItemList() ?? [], .. hasHome && atHome is not null ? atHome.GetItemList() : []];
    }

    private static int UsesOf(FissionCfgLine producer, FissionType way) =>
        producer.Type == way && producer.Count > 0 ? producer.Count : Outlook.Plenty;

    private static IEnumerable<(int, int)> OfKind(ElementCfgLine thing, int count, Outlook outlook) => thing.Kind switch
    {
        ElementKind.BuildSite => Times(count, thing.Merge?.Items),
        ElementKind.Box => InBox(int.Parse(thing.Params))
            .SelectMany(lot => Times(lot.Count * count, lot.Draw?.GetItemList())),
        ElementKind.OrbContainer => (MiscHelper.ParseArray(thing.Params) ?? [])
            .SelectMany(InOrb).Select(gift => (gift.Id, gift.Count * count)),
        ElementKind.ElementUp => Grown(ConfigManager.ElementUp[int.Parse(thing.Params)], count, outlook),
        ElementKind.TransPortal => HomeManager.GetWorldInfo().NpcInfo.NpcInfoList.Select(npc => (npc.ID, count)),
        ElementKind.BuildJar => [(int.Parse(thing.Params), count)],
        _ => [],
    };

    private static IEnumerable<(WeightCalculator? Draw, int Count)> InBox(int kind) =>
        ConfigManager.Box[ConfigManager.BoxKind[kind]?.LevelReward ?? 0] is { } box
            ? box.RewardList.Zip(box.CountList)
            : [];

    /// <summary>Gems stand for what others than ruins ask for.</summary>
    private static IEnumerable<(int, int)> Grown(ElementUpCfg? row, int count, Outlook outlook)
    {
        if (row is null)
            return [];
        if (row.IsRuin)
            count = UpgradeNeed.Of(row).Select(need => outlook.Count(need.ElementID) / need.Count).Append(count).Min();
        return [(row.NextID, count), (row.RewardID, row.RewardCount * count)];
    }
}
