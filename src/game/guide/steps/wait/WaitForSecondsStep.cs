/*
 * Finishes by time alone, sec after the step starts.
 */
namespace OrvoGame.Guide;

public class WaitForSecondsStep(float sec) : HelpGuideStep
{
    protected override void OnStart() => FinishAfter(sec);
}
