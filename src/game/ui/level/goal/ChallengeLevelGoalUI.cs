/*
 * Adds the time left to the goal dialog and hides that part when seconds is 0 or less.
 */
using OrvoGame.Helper;

namespace OrvoGame.UI.Level;

/// <summary>With the time that is left.</summary>
public sealed class ChallengeLevelGoalUI : GoalDialogUI
{
    protected override void ShowTerms(int seconds, int levelIndex)
    {
        SetActive("Dialog/Time", seconds > 0);
        this.SetText("Dialog/Time/Text", MiscHelper.FormatDate(seconds));
    }
}
