/*
 * Finishes in the same call that shows the tip and registers no cleanup, so the tip outlives the
 * step.
 */
using OrvoGame.UI.Guide;

namespace OrvoGame.Guide;

/// <summary>The arrow stays until <see cref="ClearElementArrowTip"/>.</summary>
public sealed class ShowElementArrowTip(int elementId, bool getLocked) : GuideStep
{
    protected override void OnStart()
    {
        GuideElementTipUI.ShowOver(elementId, getLocked);
        Finish();
    }
}
