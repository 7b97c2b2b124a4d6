using Tolvan.Content.Lint.Rules;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Maps;

/// <summary>How far a map lets a mission count.</summary>
internal sealed class MissionReach(Row mission, MapStock stock)
{
    /// <summary>Null for a sort that can't be told from a map.</summary>
    public int? Count() => mission.Int("sort") switch
    {
        MissionSort.GetElement or MissionSort.GetNpc => stock.Made(Means),
        MissionSort.GetNpcWithLevel => stock.Made(IsWorkerOfLevel),
        MissionSort.HaveElement or MissionSort.HaveNpc => stock.Count(Means),
        MissionSort.MergeElement => stock.MergesOf(3, Means),
        MissionSort.MergeFiveElement => stock.MergesOf(5, Means),
        MissionSort.MergeAnyElement => stock.MergesOf(3, Anything),
        MissionSort.MergeAnyFiveElement => stock.MergesOf(5, Anything),
        MissionSort.GetFloating => stock.Catches(Means),
        MissionSort.ClickProduce => stock.Taps(Means),
        MissionSort.AutoProduce => stock.Spills(Means),
        MissionSort.CollectWork or MissionSort.ForceCollectWork => stock.Collects(Means),
        MissionSort.CollectWorkAny => stock.Collects(Anything),
        MissionSort.BuildWork => Math.Min(stock.Endurance, stock.Count(Means)),
        MissionSort.OpenLootOrb => (stock.MergesOf(3, Anything) / 2) + stock.Count(IsPacked),
        MissionSort.OpenAnyBox => stock.Count(IsBox),
        MissionSort.OpenBox => stock.Count(thing => IsBox(thing) && Means(thing)),
        MissionSort.GetResElement => stock.Count(thing => IsPurse(thing) && Means(thing)),
        MissionSort.OpenBlessingOrb =>
            stock.Count(thing => thing.Int("kind") == ElementKind.BlessingOrb && Means(thing)),
        MissionSort.UnlockStone => stock.TilesToWake,
        MissionSort.HaveUnlockStone => stock.TilesAwake + stock.TilesToWake,
        MissionSort.HavePoint or MissionSort.GetPoint => stock.Points,
        MissionSort.UnlockFog => stock.TilesUnderMist,
        _ => null,
    };

    private static bool Anything(Row thing) => true;

    private static bool IsBox(Row thing) => thing.Int("kind") == ElementKind.Box;

    private static bool IsPurse(Row thing) =>
        thing.Int("kind") is ElementKind.Coin or ElementKind.Gem or ElementKind.Wood;

    /// <summary>What finds no room waits in a bubble.</summary>
    private static bool IsPacked(Row thing) => IsBox(thing) || thing.Int("kind") == ElementKind.OrbContainer;

    private bool IsWorkerOfLevel(Row thing) =>
        World.IsWorker(thing.Id) && thing.Int("level") == mission.Int("param_id");

    private bool Means(Row thing) =>
        mission.Int("param_id") == thing.Int(mission.Bool("is_chainid") ? "chain_id" : "type_id");
}
