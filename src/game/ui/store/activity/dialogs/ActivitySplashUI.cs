/*
 * Announces a coming event with its name, its animated picture and a countdown to the start.
 * OnTick rewrites the countdown and closes the dialog once no time is left.
 */
using Http.Data;
using OrvoFramework.Game;
using OrvoGame.Player;

namespace OrvoGame.UI.Activity;

/// <summary>The poster of an event that is announced. It goes when the event begins.</summary>
public sealed class ActivitySplashUI() : DialogUI(UIDepthMode.Top, 1)
{
    private ActivityData _activityData = null!;

    public override void OnBack()
    {
        Analyzer.EventDlgComing.ClickClose();
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _activityData = (ActivityData)paramsList[0]!;
        var row = PlayerManager.ActivitySys.GetActivityCfg(_activityData.ID)!;
        this.AddButton("Dialog/CloseButton", OnBack);
        this.SetText("Dialog/NameText", Lang.Get(row.NameID));
        FindChild("Dialog/Pre")!.AddCell(Configure.Activity.GetActivitySplashPre(row.AdvanceSpine));
        // Written here too, so the time is there before the first tick.
        this.SetCountdown("Dialog/Time/Text", _activityData.GetStartDeltaTime());
        Analyzer.EventDlgComing.Show(_activityData.GetStartDeltaTime());
    }

    protected override void OnTick(float deltaTime)
    {
        // The remaining time is read once and used only while it is above zero; 0 or less means
        // the event has begun and closes the poster.
        if (_activityData.GetStartDeltaTime() is > 0 and var seconds)
            this.SetCountdown("Dialog/Time/Text", seconds);
        else
            UIQueueHelper.Close(this);
    }
}
