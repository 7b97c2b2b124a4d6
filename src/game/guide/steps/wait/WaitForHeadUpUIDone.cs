/*
 * Waits for an open GuideHeadUpUI to close, or finishes at once, since without one no close would
 * come.
 */
using OrvoFramework.Game;
using OrvoGame.UI.Guide;

namespace OrvoGame.Guide;

public sealed class WaitForHeadUpUIDone : HelpGuideStep
{
    protected override void OnStart()
    {
        if (UIManager.IsOpened<GuideHeadUpUI>())
            FinishOnClose<GuideHeadUpUI>();
        else
            Finish();
    }
}
