/*
 * Closes the open tips whose ElementID matches the given id, then finishes at once, even if none
 * matched.
 */
using OrvoFramework.Game;
using OrvoGame.UI.Guide;

namespace OrvoGame.Guide;

public sealed class ClearElementArrowTip(int elementId) : GuideStep
{
    protected override void OnStart()
    {
        foreach (var tip in UIManager.FindAllUI<GuideElementTipUI>())
            if (tip.ElementID == elementId)
                UIManager.CloseUI(tip);
        Finish();
    }
}
