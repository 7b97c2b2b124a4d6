/*
 * Double-taps one thing per call that still takes a worker, if a hand is idle: a building site
 * first, otherwise the highest plant of the crop that wins by need and whim.
 */
using OrvoGame.Player.Currency;
using OrvoGame.World.Element;

namespace Tolvan.Play.Habits;

/// <summary>Sends idle workers to the building sites, and to the best plants for what the camp has use for.</summary>
internal static class Harvesting
{
    private const int Elbowroom = 5;

    public static bool CallWorker(Turn turn) =>
        Working.HasIdleHands && FindJob(turn) is { } job && turn.Finger.DoubleTap(job.GetTransform());

    private static ElementMainEntity? FindJob(Turn turn)
    {
        // Comparing with true lets through a thing that has no pickup order, as null is not true.
        var jobs = turn.Map.Awake.FindAll(thing =>
            thing.IsState(ElementState.Collect) && turn.Map.World.WorkSys.PickupOrder(thing)?.IsLimitWorker() != true);
        if (jobs.Find(static job => job.Kind == ElementKind.BuildSite) is { } site)
            return site;
        // Sites are served however full the camp is, but harvests only from 5 free up.
        if (turn.Map.Free.Count < Elbowroom)
            return null;
        // Plants without a crop share a null key, for which Need gives 0, so they drop out. With
        // no group left MaxBy gives null, and CallWorker returns false without a tap.
        return jobs.GroupBy(static plant => Goods.CropOf(plant)?.Kind)
            .Where(crop => Need(turn.Map, crop.Key) > 0)
            .MaxBy(crop => turn.Whim.Sway(Need(turn.Map, crop.Key)))
            ?.MaxBy(static plant => plant.Level);
    }

    private static float Need(Glance map, ElementKind? crop) => crop switch
    {
        ElementKind.BlessingOrb when Healing.HasWork(map) => 1.2f,
        ElementKind.Coin when !Goods.IsFull(CurrencyType.Coin) => 1,
        ElementKind.Wood when !Goods.IsFull(CurrencyType.Wood) => 0.6f,
        _ => 0,
    };
}
