using OrvoGame.World.Element;

namespace Tolvan.Play.Habits;

/// <summary>Makes room on a full map with what no mission needs, the smallest things first.</summary>
internal static class Tidying
{
    private const int Crowded = 3;
    private const string SellButton = "WorldStatusUI/Content/SaleButton";

    public static bool Collect(Turn turn) => turn.Map.Free.Count <= Crowded && turn.Map.Awake
        .Where(thing => !turn.Wishes.IsKept(thing.ElementID)
            && (Tapping.IsTreasure(thing) || thing.Kind == ElementKind.BlessingOrb))
        .OrderBy(static thing => thing.Level)
        .Any(thing => Tapping.Use(turn, thing));

    public static bool Sell(Turn turn) => turn.IsStuck && turn.Map.Free.Count <= Crowded && turn.Map.Awake
        .Where(thing => thing.Cfg.SalePrice >= 0 && !thing.NeedSellOrDestroyConfirm()
            && !turn.Wishes.IsUseful(thing.ElementID))
        .OrderBy(static thing => thing.Cfg.SalePrice)
        .Take(1)
        .Any(thing => Sell(turn, thing));

    public static bool Sell(Turn turn, ElementMainEntity thing) => (thing.IsFocus || turn.Finger.Tap(thing))
        && Widgets.Find(SellButton) is { } button && turn.Finger.TapButton(button);
}
