/*
 * Brings one building's upgrade forward per call. Repair first works out which rows it can serve,
 * then opens the dialog, taps the button of each such row, and at last confirms or closes.
 * Shopping reads Lighthouse as well, to know how much wood to save.
 */
using OrvoGame.Player;
using OrvoGame.World.Build.Item;

namespace Tolvan.Play.Habits;

/// <summary>Gives the lighthouse the plants that it asks for, and then the wood. Never gems.</summary>
internal sealed class Repairing(Visit visit)
{
    private const string Entry = "WorldElementUpEntryUI";
    private const string Dialog = "WorldElementUpUI1/Dialog";

    public static BuildUpgradeItem? Lighthouse => Stage.World.BuildSys.UpgradeContainer.GetBuildList()
        .FirstOrDefault(static item => item.GetBuild().IsUnlocked && !item.Row.IsRuin);

    public bool Repair(Turn turn)
    {
        if (Lighthouse is not { } item)
            return false;
        // Index comes before Where, so each row keeps its place in the dialog's list.
        var rows = item.Needs.Index().Where(row => CanSpare(turn, item, row.Item)).ToList();
        // Settled before the first tap, so a call with nothing to give opens no dialog.
        if (rows.Count == 0 && !CanFinish(item))
            return false;
        if ((!Widgets.IsShown(Entry) && !turn.Finger.Tap(item.GetBuild()))
            || Widgets.Find(Entry) is not { } entry || !turn.Finger.Tap(entry))
            return false;
        foreach (var (row, _) in rows)
            if (Widgets.Find($"{Dialog}/Content/LoopView/Viewport/Content") is { } list)
                turn.Finger.TapButton(list.Child(row).Find("Button")!);
        // CanFinish is asked again, because the taps above may have met the last need.
        visit.Tap(CanFinish(item) ? $"{Dialog}/Bottom/ConfirmButton" : $"{Dialog}/CloseButton");
        return true;
    }

    private static bool CanFinish(BuildUpgradeItem item) =>
        item.HasAllNeeds() && PlayerManager.CheckCurrencyEnough(item.Row.CurType, item.Row.Cost);

    /// <summary>The best of a kind stays for the workers, or one of several.</summary>
    private static bool CanSpare(Turn turn, BuildUpgradeItem item, UpgradeNeed need)
    {
        // With 2 missing, 3 at hand are enough. With only 2 or 1, a later member of the chain has
        // to be awake.
        var (missing, had) = (item.GetMissingCount(need), item.GetTargetList(need.ElementID).Count);
        return missing > 0 && had > 0 && (had > missing
            || Recipes.Chain(need.ElementID).Skip(1).Any(id => turn.Map.Awake.Exists(thing => thing.ElementID == id)));
    }
}
