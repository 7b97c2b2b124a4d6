/*
 * Blocks input first, then starts the timed wait of its base.
 */
namespace OrvoGame.Guide;

public sealed class WaitForSecondsRayCastMaskStep(float sec) : WaitForSecondsStep(sec)
{
    public override bool TakesScreen => true;

    protected override void OnStart()
    {
        BlockInput();
        base.OnStart();
    }
}
