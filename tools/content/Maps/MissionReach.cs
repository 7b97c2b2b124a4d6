/*
 * Works out how high a mission's count can get with what a map's MapStock holds. Count chooses a
 * tally by the mission's sort and hands it one of the private predicates, which the stock applies
 * to rows of things. Means is the usual one and ties the tally to the thing that the mission
 * names. Some sorts combine tallies: OpenLootOrb adds half the merges of three, rounded down, to
 * the packed things, so 7 merges and 2 packed things give 5.
 */
using Tolvan.Content.Lint.Rules;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Maps;

/// <summary>How far a map lets a mission count.</summary>
internal sealed class MissionReach(Row mission, MapStock stock)
{
    /// <summary>Null for a sort that can't be told from a map.</summary>
    public int? Count() => mission.Int("sort") switch
    {
        MissionType.GetElement or MissionType.GetNpc => stock.Made(Means),
        MissionType.GetNpcWithLevel => stock.Made(IsWorkerOfLevel),
        MissionType.HaveElement or MissionType.HaveNpc => stock.Count(Means),
        MissionType.MergeElement => stock.MergesOf(3, Means),
        MissionType.MergeFiveElement => stock.MergesOf(5, Means),
        MissionType.MergeAnyElement => stock.MergesOf(3, Anything),
        MissionType.MergeAnyFiveElement => stock.MergesOf(5, Anything),
        MissionType.GetFloating => stock.Catches(Means),
        MissionType.ClickProduce => stock.Taps(Means),
        MissionType.AutoProduce => stock.Spills(Means),
        MissionType.CollectWork or MissionType.ForceCollectWork => stock.Collects(Means),
        MissionType.CollectWorkAny => stock.Collects(Anything),
        MissionType.BuildWork => Math.Min(stock.Endurance, stock.Count(Means)),
        MissionType.OpenLootOrb => (stock.MergesOf(3, Anything) / 2) + stock.Count(IsPacked),
        MissionType.OpenAnyBox => stock.Count(IsBox),
        MissionType.OpenBox => stock.Count(thing => IsBox(thing) && Means(thing)),
        MissionType.GetResElement => stock.Count(thing => IsPurse(thing) && Means(thing)),
        MissionType.OpenBlessingOrb =>
            stock.Count(thing => thing.Int("kind") == ElementKind.BlessingOrb && Means(thing)),
        MissionType.UnlockStone => stock.TilesToWake,
        MissionType.HaveUnlockStone => stock.TilesAwake + stock.TilesToWake,
        MissionType.HavePoint or MissionType.GetPoint => stock.Points,
        MissionType.UnlockFog => stock.TilesUnderMist,
        _ => null,
    };

    /// <summary>
    /// For sorts that name no thing; the mission's param_id then plays no part.
    /// </summary>
    private static bool Anything(Row thing) => true;

    private static bool IsBox(Row thing) => thing.Int("kind") == ElementKind.Box;

    private static bool IsPurse(Row thing) =>
        thing.Int("kind") is ElementKind.Coin or ElementKind.Gem or ElementKind.Wood;

    /// <summary>What finds no room waits in a bubble.</summary>
    private static bool IsPacked(Row thing) => IsBox(thing) || thing.Int("kind") == ElementKind.OrbContainer;

    /// <summary>
    /// Here param_id holds a level and not the id of a thing, so Means would compare the wrong
    /// column.
    /// </summary>
    private bool IsWorkerOfLevel(Row thing) =>
        World.IsWorker(thing.Id) && thing.Int("level") == mission.Int("param_id");

    /// <summary>
    /// With param_id 12 and is_chainid set, a thing of chain 12 counts whatever its type_id;
    /// without the flag only type_id decides.
    /// </summary>
    private bool Means(Row thing) =>
        mission.Int("param_id") == thing.Int(mission.Bool("is_chainid") ? "chain_id" : "type_id");
}
