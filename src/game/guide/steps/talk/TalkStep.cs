using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.UI;

namespace OrvoGame.Guide;

/// <summary>Speaks after whoever speaks now.</summary>
public class TalkStep(int talkId, bool pauseWorld = false) : GuideStep
{
    private bool _isTalking;

    public override bool TakesScreen => true;

    protected override void OnStart()
    {
        _isTalking = false;
        Analyzer.ActGuide.ShowTalk(talkId);
        Listen<CloseUIEvent>(_ => TryTalk());
        TryTalk();
    }

    private void TryTalk()
    {
        if (_isTalking || UIManager.IsOpened<TalkUI>())
            return;
        _isTalking = true;
        if (pauseWorld)
            PauseWorld();
        var talk = UIManager.OpenUI<TalkUI>(talkId, (Action)Finish);
        OnEnd(() => UIManager.CloseUI(talk));
    }
}
