/*
 * Keeps one button in step with the status of the current activity: Check picks the visible
 * images, the glow and the logged state, while OnTick only writes the countdown. Checks come from
 * NavigationUI on opening and from ActivityStateChangedEvent afterwards. InstructionEvent is
 * handled apart, to play the debut when the feature goes from closed to open. A click reads the
 * status afresh and branches on it.
 */
using OrvoFramework.Helper;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Activity;
using OrvoGame.UI.Activity;
using Resource;

namespace OrvoGame.UI;

/// <summary>Shows how the event stands, and leads to its poster, its island or its reward.</summary>
public sealed class NavigationActivityNode : NavigationBaseNode
{
    private readonly ActivitySystem _activities = PlayerManager.ActivitySys;
    private readonly LoopEffect _glow;
    /// <summary>
    /// Starts from the current state, so a feature that was open before the button was built gets
    /// no debut.
    /// </summary>
    private bool _wasOpen = IsOpen;

    public NavigationActivityNode(SceneObject master)
        : base(master)
    {
        _glow = new LoopEffect(master, ResDefine.SfxActivity.EffActiveIcon);
        master.AddButton(OnClick);
        Handlers.On<ActivityStateChangedEvent>(_ => Check());
        Handlers.On<InstructionEvent>(OnInstruction);
    }

    private static bool IsOpen => InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenActivity);

    private ActivityStatus Status => _activities.Life.Status;

    public override void Check()
    {
        // Must come first: the glow and the early return read the flag set here, and the code
        // below needs Life.Data to be there.
        Master.SetActive(Status is not (ActivityStatus.Disable or ActivityStatus.Checking));
        _glow.Show(Master.ActiveSelf);
        if (!Master.ActiveSelf)
            return;
        UIHelper.SetActive(Master, "RewardIconImage", Status == ActivityStatus.Reward);
        UIHelper.SetActive(Master, "ActivityIconImage", Status != ActivityStatus.Reward);
        // The countdown sits under Bg, so it is up only in the status in which OnTick writes it.
        UIHelper.SetActive(Master, "ActivityIconImage/Bg", Status == ActivityStatus.Activate);
        if (_activities.Calendar.GetActivityIcon() is { } icon)
            Master.SetSprite("ActivityIconImage", icon);
        Analyzer.ScrCamp.ShowEvent(_activities.Life.Data!.ID, Status switch
        {
            ActivityStatus.Advance => "coming",
            ActivityStatus.Activate => "open",
            _ => "finish",
        });
    }

    public override void OnTick(float deltaTime)
    {
        if (Status == ActivityStatus.Activate)
            Master.SetCountdown("ActivityIconImage/Bg/Time", _activities.Calendar.GetSecondsLeft());
    }

    /// <summary>The feature is opened again at each return home; its button comes in once.</summary>
    private void OnInstruction(InstructionEvent evt)
    {
        if (!_wasOpen && IsOpen && Master.ActiveSelf)
            Debut.Play(Master);
        // Stored even while the button is hidden: an opening met in that state is used up and
        // plays no debut later, unless an instruction finds the feature closed in between.
        _wasOpen = IsOpen;
    }

    private void OnClick()
    {
        var data = _activities.Life.Data!;
        switch (Status)
        {
            case ActivityStatus.Advance:
                Analyzer.ScrCamp.ClickEvent(data.ID, "coming");
                UIQueueHelper.Enqueue<ActivitySplashUI>(data);
                break;
            case ActivityStatus.Activate:
                Ferry.ToIsland(data, () =>
                {
                    Analyzer.ScrCamp.ClickEvent(data.ID, "open");
                    Analyzer.ScrEvent.ShowFrom("camp");
                });
                break;
            case ActivityStatus.Reward:
                _activities.Life.OpenReward();
                break;
        }
    }
}
