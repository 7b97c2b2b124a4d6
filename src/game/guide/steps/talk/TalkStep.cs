namespace OrvoGame.Guide;

public class TalkStep(int talkId, bool pauseWorld = false) : GuideStep
{
    public override bool TakesScreen => true;

    protected override void OnStart()
    {
        // SOON masks: TalkUI
        _ = pauseWorld;
        Analyzer.ActGuide.ShowTalk(talkId);
        Finish();
    }
}
