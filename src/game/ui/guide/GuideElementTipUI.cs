using OrvoGame.Helper;
using OrvoGame.World;

namespace OrvoGame.UI.Guide;

/// <summary>An arrow that stays over a thing until the tutorial takes it away.</summary>
public sealed class GuideElementTipUI : SceneUI
{
    public int ElementID { get; private set; }

    /// <summary>Over the first thing of that kind, unless one has it already.</summary>
    public static void ShowOver(int elementId, bool getLocked)
    {
        if (!MissionGuideHelper.IsShowedElementTipUI(elementId)
            && WorldManager.GetWorld()?.GetElementLayer().Matcher.WithID(elementId, getLocked) is [var element, ..])
            SceneHelper.OpenUI<GuideElementTipUI>(element.GetTransform(), Vector3.Zero, elementId);
    }

    protected override void OnOpen(object?[] paramsList) => ElementID = (int)paramsList[0]!;
}
