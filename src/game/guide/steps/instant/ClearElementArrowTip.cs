namespace OrvoGame.Guide;

public sealed class ClearElementArrowTip(int elementId) : GuideStep
{
    protected override void OnStart()
    {
        // SOON masks: close every GuideElementTipUI of elementId
        _ = elementId;
        Finish();
    }
}
