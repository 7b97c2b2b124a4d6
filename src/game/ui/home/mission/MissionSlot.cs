using OrvoFramework.Game;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Mission;
using Resource;

namespace OrvoGame.UI.Home.Mission;

/// <summary>One round plate of the mission panel: locked, under way or done.</summary>
internal sealed class MissionSlot : WidgetRoot
{
    private State? _state;
    private ParticleSfx? _loopSfx;
    private Tween? _toast;

    public MissionSlot(SceneObject root, int index)
    {
        UITransform = root;
        Index = index;
        Draw();
    }

    private enum State
    {
        Lock,
        Collect,
        Done,
    }

    public int Index { get; }

    /// <summary>Null while the slot is empty or not yet open to the player.</summary>
    public MissionInfo? Mission => InstructionDataManager.Instance.GetMissionState(Index - 1)
        ? WorldManager.GetWorld()?.MissionSys.GetMission(Index)
        : null;

    public bool IsLocked => _state == State.Lock;

    /// <summary>Shows and reports a change.</summary>
    public void Refresh()
    {
        var before = _state ?? State.Lock;
        Draw();
        _toast?.Stop();
        SetActive("Toast", false);
        if (Mission is not { } mission)
            return;
        MiscHelper.PlayButtonClickActor(UITransform);
        if (_state == State.Lock)
        {
            if (before != State.Lock)
                Analyzer.ActMission.ProgressMissionLock(mission.ID);
            return;
        }
        if (_state == State.Collect || before != State.Done)
            Analyzer.ActMission.ProgressMission(mission.ID, mission.CollectCurCount, mission.CollectMaxCount);
        if (mission.CollectCurCount > 0)
            ShowToast(mission);
    }

    private void Draw()
    {
        var mission = Mission;
        _state = mission is null ? null
            : !mission.IsUnlock() ? State.Lock
            : mission.IsDone() ? State.Done : State.Collect;
        SetActive(mission is not null);
        SetActive("Lock", _state == State.Lock);
        SetActive("Collect", _state == State.Collect);
        SetActive("Complete", _state == State.Done);
        if (_state == State.Done)
        {
            ReplaceSprite("Complete/Icon", false, WorldHelper.GetElementOrNpcIconUri(mission!.Reward));
            _loopSfx ??= SfxManager.PlayParticleSfx(
                FindChild("Complete"), ResDefine.SfxMission.EffMissionComplete, true, new Vector2(0, -2));
            return;
        }
        SfxManager.StopSfx(_loopSfx);
        _loopSfx = null;
        if (_state != State.Collect)
            return;
        GetComponent<Image>("Collect")!.FillAmount = mission!.Progress;
        ReplaceSprite("Collect/Icon", false, WorldHelper.FormatIconMissionUri(mission.Res));
        this.SetText("Collect/Count", mission.FormatProgress());
    }

    private void ShowToast(MissionInfo mission)
    {
        var toast = FindChild("Toast")!;
        SetActive("Toast/Complete", mission.IsDone());
        SetActive("Toast/Progress", !mission.IsDone());
        ReplaceSprite("Toast/Progress", false, WorldHelper.FormatIconMissionUri(mission.Res));
        this.SetText("Toast/Count", mission.FormatProgress());
        toast.Get<CanvasGroup>()!.Alpha = 0;
        toast.SetActive(true);
        _toast = Tween.On(toast).Fade(1, 0.2f).Wait(0.6f).Fade(0, 0.2f).Call(() => toast.SetActive(false));
    }
}
