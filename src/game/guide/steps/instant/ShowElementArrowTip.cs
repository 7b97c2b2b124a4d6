namespace OrvoGame.Guide;

/// <summary>The arrow stays until <see cref="ClearElementArrowTip"/>.</summary>
public sealed class ShowElementArrowTip(int elementId, bool getLocked) : GuideStep
{
    protected override void OnStart()
    {
        // SOON masks: if (WorldManager.GetWorld()?.GetElementLayer().Matcher.WithID(elementId, getLocked) is [var element, ..])
        // SOON masks:     SceneHelper.OpenUI<GuideElementTipUI>(element.Transform, Vector3.Zero, elementId);
        _ = (elementId, getLocked);
        Finish();
    }
}
