using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.UI;

namespace OrvoGame.Guide;

/// <summary>Speaks after whoever speaks now.</summary>
/// <param name="show">Turns the camera to what the talk is about, and returns what to do with it at the end.</param>
public class TalkStep(int talkId, Func<Action?>? show = null) : GuideStep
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
        var talk = UIManager.OpenUI<TalkUI>(talkId, (Action)Finish, (Action)Show);
        OnEnd(() => UIManager.CloseUI(talk));
    }

    private void Show()
    {
        if (show?.Invoke() is { } turnBack)
            OnEnd(turnBack);
    }
}
