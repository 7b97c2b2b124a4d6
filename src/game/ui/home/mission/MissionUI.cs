/*
 * Runs the panel of three mission slots: it creates them, hands mission events on to them and
 * answers their clicks. The face that is showing decides whether a click opens the shared
 * MissionDetail, claims the reward or explains the lock. Slots are repainted when events arrive,
 * not by the claim itself. Mission numbers start at 1 and _slots at 0, and FindSlot translates
 * between them.
 */
using OrvoFramework.Game;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.World;
using OrvoGame.World.Mission;

namespace OrvoGame.UI.Home.Mission;

/// <summary>The missions 1 to 3 of the loaded world, at the edge of the screen.</summary>
public sealed class MissionUI() : BaseUI(UIDepthMode.Normal, 5)
{
    public const int SlotCount = 3;

    private MissionSlot[] _slots = [];
    private MissionDetail _detail = null!;
    private Action? _onMissionComplete;

    /// <summary>Told after each claim.</summary>
    public void SetMissCompleteListener(Action? callback) => _onMissionComplete = callback;

    /// <summary>False when no mission was being told.</summary>
    public bool CloseDetail()
    {
        // Read before Close, after which IsOpen is false in any case.
        var wasOpen = _detail.IsOpen;
        _detail.Close();
        return wasOpen;
    }

    protected override void OnOpen(object?[] paramsList)
    {
        // Has to exist before the events are listened to, because OnMissionStateChanged passes
        // changes on to it.
        _detail = new MissionDetail(FindChild("MissionDetail")!);
        _slots = [.. Enumerable.Range(1, SlotCount).Select(CreateSlot)];
        Host.Layout.Rebuild(FindChild("Mission"));
        Listen<MissionStateChangedEvent>(OnMissionStateChanged);
        Listen<InstructionEvent>(OnInstruction);
        Listen<UnlockFogChunkEndEvent>(OnFogOpened);
        // Only an activity world reports its missions here; slots without a mission are left out
        // of the joined text.
        if (WorldHelper.IsActivityWorld())
            Analyzer.EventActMission.StatusMission(string.Join(',', _slots
                .Select(static slot => slot.Mission)
                .OfType<MissionInfo>()
                .Select(static mission => mission.FormatReport())));
    }

    /// <summary>
    /// Also takes off the global touch handlers, which would otherwise go on calling a panel whose
    /// window is gone.
    /// </summary>
    protected override void OnClose() => _detail.Close();

    private MissionSlot CreateSlot(int index)
    {
        var slot = new MissionSlot(FindChild($"Mission/Mission{index}")!, index);
        foreach (var face in (string[])["Collect", "Complete", "Lock"])
            slot.FindChild(face)!.GetOrAdd<MouseLight>().Part = slot.UITransform;
        slot.AddClickEventToChild("Collect", () => _detail.Show(slot), Configure.Audio.ClickUri);
        slot.AddClickEventToChild("Complete", () => Claim(index), Configure.Audio.ClickUri);
        slot.AddClickEventToChild("Lock", () => ExplainLock(slot), Configure.Audio.ClickUri);
        return slot;
    }

    private static void ExplainLock(MissionSlot slot) =>
        ToastHelper.Show(Lang.Get(TextId.AreasStillToOpen, slot.Mission?.GetMissingChunkCount()));

    /// <summary>
    /// Mission 3 gives _slots[2]. Numbers outside 1 to 3 give null, which lets the callers ignore
    /// missions that have no slot.
    /// </summary>
    private MissionSlot? FindSlot(int index) => index is >= 1 and <= SlotCount ? _slots[index - 1] : null;

    private void Claim(int index)
    {
        _detail.Close();
        // A claim that fails ends here, with the detail closed but without sound or callback.
        if (!MissionDataHandler.CompleteMission(index))
            return;
        _onMissionComplete?.Invoke();
        AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
    }

    private void OnMissionStateChanged(MissionStateChangedEvent evt)
    {
        if (FindSlot(evt.Index) is not { } slot)
            return;
        slot.Refresh();
        _detail.Refresh(slot);
        // The slot may have become empty with this change; it has been redrawn by now, and there
        // is nothing left to play or report.
        if (slot.Mission is not { } mission)
            return;
        if (mission.IsDone())
            AudioManager.PlaySound(Configure.Audio.Home.MissionCompleteUri);
        if (WorldHelper.IsActivityWorld())
            Analyzer.EventActMission.ProgressMission(mission);
    }

    private void OnInstruction(InstructionEvent evt)
    {
        if (evt.ActionType == InstructionActionType.OpenMission)
            FindSlot(evt.GetParam(0, 1))?.Refresh();
    }

    private void OnFogOpened()
    {
        // IsLocked is the state last drawn, while IsUnlock asks the mission now, so this finds the
        // plates that the opened area has just freed. The others are left alone because Refresh
        // also animates and reports.
        foreach (var slot in _slots)
            if (slot.IsLocked && slot.Mission?.IsUnlock() == true)
                slot.Refresh();
    }
}
