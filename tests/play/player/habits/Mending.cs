using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;

namespace Tolvan.Play.Habits;

/// <summary>Hands ruins what they ask for, as soon as all of it lies on the island.</summary>
internal static class Mending
{
    private const string Button = "WorldMendUI/Dialog/MendButton";
    private const string Close = "WorldMendUI/Dialog/CloseButton";

    /// <summary>Any ruin whose wishes can be met, unless that would end the level too early.</summary>
    public static bool MendWhatCanBe(Turn turn) => turn.Map.Awake.Any(thing =>
        thing is ElementBuildEntity { BuildItem: BuildUpgradeItem { Row: { IsRuin: true } row } }
        && !turn.Wishes.EndsTooEarly(row.NextID) && !turn.Wishes.EndsTooEarly(row.RewardID, row.RewardCount)
        && Mend(turn, thing));

    /// <summary>A slip of the hand may have opened the window.</summary>
    public static bool CloseWindow(Turn turn) => Widgets.Find(Close) is { } button && turn.Finger.TapButton(button);

    public static bool Mend(Turn turn, ElementMainEntity ruin) =>
        ruin is ElementBuildEntity { BuildItem: BuildUpgradeItem { CanMend: true, Row.IsRuin: true } }
        && turn.Finger.Tap(ruin) && Widgets.Find(Button) is { } button && turn.Finger.TapButton(button);
}
