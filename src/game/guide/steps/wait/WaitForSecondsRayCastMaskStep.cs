namespace OrvoGame.Guide;

public sealed class WaitForSecondsRayCastMaskStep(float sec) : GuideStep
{
    public override bool TakesScreen => true;

    protected override void OnStart()
    {
        BlockInput();
        FinishAfter(sec);
    }
}
