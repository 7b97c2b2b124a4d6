using OrvoGame.Player;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace Tolvan.Play.Habits;

/// <summary>The windows of buildings that ask for things before they become the next one. Never for gems.</summary>
internal static class Mending
{
    private const string Entry = "WorldElementUpEntryUI";
    private const string Dialog = "WorldElementUpUI1/Dialog";

    /// <summary>Any ruin whose wishes can be met, unless that would end the level too early.</summary>
    public static bool MendWhatCanBe(Turn turn) => turn.Map.Awake.Any(thing =>
        thing is ElementBuildEntity { BuildItem: BuildUpgradeItem { Row: { IsRuin: true } row } }
        && !turn.Wishes.EndsTooEarly(row.NextID) && !turn.Wishes.EndsTooEarly(row.RewardID, row.RewardCount)
        && Mend(turn, thing));

    /// <summary>As soon as all that it asks for lies on the island.</summary>
    public static bool Mend(Turn turn, ElementMainEntity building) =>
        building is ElementBuildEntity { BuildItem: BuildUpgradeItem { CanMend: true } item }
        && (item.Row.IsRuin
            ? turn.Finger.Tap(building) && TapIfShown(turn, "WorldMendUI/Dialog/MendButton")
            : Give(turn, item, need => item.GetMissingCount(need) > 0) && CanFinish(item)
                && TapIfShown(turn, LastButton(item)));

    /// <summary>Opens the window and hands in the chosen things.</summary>
    public static bool Give(Turn turn, BuildUpgradeItem item, Func<UpgradeNeed, bool> isGiven)
    {
        var rows = item.Needs.Index().Where(row => isGiven(row.Item)).ToList();
        if ((!Widgets.IsShown(Entry) && !turn.Finger.Tap(item.GetBuild()))
            || Widgets.Find(Entry) is not { } entry || !turn.Finger.Tap(entry))
            return false;
        foreach (var (row, _) in rows)
            if (Widgets.Find($"{Dialog}/Content/LoopView/Viewport/Content") is { } list)
                turn.Finger.TapButton(list.Child(row).Find("Button")!);
        return true;
    }

    /// <summary>Finishes the building, or else closes the window.</summary>
    public static string LastButton(BuildUpgradeItem item) =>
        Dialog + (CanFinish(item) ? "/Bottom/ConfirmButton" : "/CloseButton");

    public static bool CanFinish(BuildUpgradeItem item) =>
        item.HasAllNeeds() && PlayerManager.CheckCurrencyEnough(item.Row.CurType, item.Row.Cost);

    private static bool TapIfShown(Turn turn, string path) =>
        Widgets.Find(path) is { } button && turn.Finger.TapButton(button);
}
