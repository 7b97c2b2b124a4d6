/*
 * Draws one mission plate and reports its way from locked through collecting to done. Draw works
 * out _state from the mission and sets the faces by it; Refresh calls Draw and compares the new
 * state with the one before to choose effects, reports and the toast. The constructor only draws,
 * so creating a slot reports nothing.
 */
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
    private readonly LoopEffect _glow;
    /// <summary>
    /// Null means that there is no mission to show, which is not the same as Lock.
    /// </summary>
    private State? _state;

    public MissionSlot(SceneObject root, int index)
    {
        UITransform = root;
        Index = index;
        _glow = new LoopEffect(FindChild("Complete")!, ResDefine.SfxMission.EffMissionComplete, new Vector2(0, -2));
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
        // An empty slot counts as locked, so a mission that arrives locked isn't reported as a new
        // lock, while one that arrives done still gets its effect.
        var before = _state ?? State.Lock;
        Draw();
        SetActive("Toast", false);
        if (Mission is not { } mission)
            return;
        MiscHelper.PlayButtonClickActor(UITransform);
        if (_state == State.Lock)
        {
            // Holds when a locked mission takes the place of one that was under way or done;
            // refreshing a plate that was already locked reports nothing.
            if (before != State.Lock)
                Analyzer.ActMission.ProgressMissionLock(mission.ID);
            return;
        }
        if (_state == State.Done && before != State.Done)
            SfxManager.PlayParticleSfx(FindChild("Complete"), ResDefine.SfxMission.EffMissionComplete2);
        // Reports each refresh while collecting and the first one that finds the mission done.
        // From Done to Done nothing is reported.
        if (_state == State.Collect || before != State.Done)
            Analyzer.ActMission.ProgressMission(mission);
        if (mission.CollectCurCount > 0)
            ShowToast(mission);
    }

    private void Draw()
    {
        var mission = Mission;
        // The lock is asked about first, so a mission that is locked shows as locked even if its
        // goal is already reached.
        _state = mission is null ? null
            : !mission.IsUnlock() ? State.Lock
            : mission.IsDone() ? State.Done : State.Collect;
        SetActive(mission is not null);
        SetActive("Lock", _state == State.Lock);
        SetActive("Collect", _state == State.Collect);
        SetActive("Complete", _state == State.Done);
        _glow.Show(_state == State.Done);
        if (_state == State.Done)
            this.ShowIcon("Complete/Icon", mission!.Reward);
        // Past this point the state is Collect, which is given only to an existing mission, so the
        // mission can't be null below.
        if (_state != State.Collect)
            return;
        GetComponent<Image>("Collect")!.FillAmount = mission!.Progress;
        this.SetSprite("Collect/Icon", WorldHelper.FormatIconMissionUri(mission.Res));
        this.SetText("Collect/Count", mission.FormatProgress());
    }

    private void ShowToast(MissionInfo mission)
    {
        this.SetSprite("Toast/Progress", WorldHelper.FormatIconMissionUri(mission.Res));
        MissionWidgets.ShowToast(FindChild("Toast")!, mission);
    }
}
