/*
 * Deals with the window that Sight reports, for a pupil's turn, and restarts a level that leads
 * nowhere. Answer lets the window settle, checks that it is still the one to deal with, and picks
 * a button by the window's type. Pupil.PlayUntil counts a true result as progress, while false
 * adds to its idle time.
 */
using OrvoFramework.Game;
using OrvoGame.UI;
using OrvoGame.UI.Activity;
using OrvoGame.UI.Guide;
using OrvoGame.UI.Level;

namespace Tolvan.Play;

/// <summary>Goes on where a window has one way on, takes what is free, and closes all others.</summary>
internal sealed class Windows(TestPlayer player)
{
    /// <summary>The first moment of a window is left to a talk or a mask that may come with it.</summary>
    private const float Looking = 0.6f;

    private readonly Pointers _pointers = new(player);

    /// <summary>
    /// Needs Sight.HasWindow to hold on entry. With startsLevels false, the level detail windows
    /// fall through to the last case and are closed.
    /// </summary>
    public bool Answer(bool startsLevels)
    {
        var window = Sight.Window!;
        player.Wait(Looking);
        if (window != Sight.Window || Sight.IsLed || Sight.IsBlocked)
            return false;
        return window switch
        {
            GuideNewNpcShowUI => Tap("ConfirmButton"),
            LevelGoalUI or ChallengeLevelGoalUI or LevelVictoryUI => Tap("Dialog/ConfirmButton"),
            ChallengeVictoryUI => Tap("Dialog/Buttons/ContinueButton"),
            LevelRewardUI => _pointers.Tap(FindGift(window)) || Tap("ConfirmButton"),
            LevelDetailUI or GuideLevelDetailUI or ChallengeDetailUI when startsLevels =>
                Tap("Dialog/Content/StartButton"),
            ActivityRankRewardViewUI => Tap("Dialog/OkButton"),
            ActivityMissionRewardUI => Tap("Dialog/ClaimButton"),
            LevelCountDownUI => false,
            _ => _pointers.Tap(FindCloseButton(window)) || Escape(window),
        };

        bool Tap(string path) => _pointers.Tap(Sight.Child(window, path));
    }

    /// <summary>
    /// Each tap needs the one before it to succeed, because the next dialog is looked up only then.
    /// The result is dropped, so a broken chain goes unreported.
    /// </summary>
    public void RestartLevel() => _ = _pointers.Tap(Sight.Bar("NavBack"))
        && _pointers.Tap(Sight.Child(Sight.Shown<ExitCommonLevelUI>(), "Dialog/ButtonPanel/Button2"))
        && _pointers.Tap(Sight.Child(Sight.Shown<MessageBoxUI>(), "Dialog/Button/Button1"));

    private static SceneObject? FindCloseButton(BaseUI window) =>
        Widgets.Below(window.UITransform).LastOrDefault(static item => item.Name == "CloseButton");

    /// <summary>
    /// Null when no card has an active Status/Free.
    /// </summary>
    private static SceneObject? FindGift(BaseUI rewards) => Widgets.Below(rewards.UITransform).FirstOrDefault(
        static card => card.Name.StartsWith("LevelRewardItem_") && card.Find("Status/Free") is { IsActive: true });

    private bool Escape(BaseUI window)
    {
        // The try at the close button may have changed the screen, and Escape would then reach
        // another window.
        if (window != Sight.Window)
            return false;
        player.Type(Key.Escape);
        return window.IsClosed;
    }
}
