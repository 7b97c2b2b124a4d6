using OrvoGame.UI;
using OrvoGame.UI.Guide;
using OrvoGame.World;

namespace OrvoGame.Guide;

/// <summary>The arrow stays until <see cref="ClearElementArrowTip"/>.</summary>
public sealed class ShowElementArrowTip(int elementId, bool getLocked) : GuideStep
{
    protected override void OnStart()
    {
        if (WorldManager.GetWorld()?.GetElementLayer().Matcher.WithID(elementId, getLocked) is [var element, ..])
            SceneHelper.OpenUI<GuideElementTipUI>(element.GetTransform(), Vector3.Zero, elementId);
        Finish();
    }
}
