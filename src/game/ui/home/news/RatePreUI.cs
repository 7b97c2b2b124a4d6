using OrvoFramework.Game;

namespace OrvoGame.UI.Home;

/// <summary>Asks whether the player likes the game. Opened with the number of the offer, 0 from the settings.</summary>
public sealed class RatePreUI() : DialogUI(UIDepthMode.Top, 2)
{
    private int _stage;

    protected override bool IsQuestion => true;

    public override void OnBack()
    {
        base.OnBack();
        Analyzer.DlgFeedBack.ClickClose(_stage);
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _stage = (int)paramsList[0]!;
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/NoButton", OnBack);
        this.AddButton("Dialog/YesButton", OnYesClick);
        Analyzer.DlgFeedBack.ShowFrom(_stage);
    }

    private void OnYesClick()
    {
        UIQueueHelper.Close(this);
        UIQueueHelper.Enqueue<RateCheckUI>(_stage);
        Analyzer.DlgFeedBack.ClickLike(_stage);
    }
}
