/*
 * Mirrors the chest record on the map button by polling. Each tick compares the slots with the box
 * and status last drawn and redraws just those that differ; OnOpen runs one tick by hand to fill
 * them at once. The button as a whole is shown or hidden by a capacity state, read on show and
 * again when the matching instruction event arrives.
 */
using OrvoFramework.Game;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.Player;
using Resource;

namespace OrvoGame.UI.Level;

/// <summary>The button on the level map that shows the waiting chests. Those that are ready sparkle.</summary>
public sealed class LevelChestEntranceUI() : BaseUI(UIDepthMode.Normal, 2)
{
    private const int Slots = Configure.Level.MAX_CHEST_COUNT;

    private readonly LevelChestUnlockInfo _chests = LevelManager.Info.GetLevelChestUnlockInfo();
    /// <summary>
    /// Starts as null in each slot, and null differs from any pair, so the first tick draws the
    /// empty slots as well.
    /// </summary>
    private readonly (int BoxID, LevelChestStatus Status)?[] _shown = new (int, LevelChestStatus)?[Slots];
    private readonly LoopEffect?[] _glows = new LoopEffect?[Slots];

    protected override void OnOpen(object?[] paramsList)
    {
        OnTick(0);
        this.AddButton("Content", OnClick);
        Listen<InstructionEvent>(OnInstruction);
    }

    protected override void OnShow() =>
        SetActive(InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenLevelChest));

    protected override void OnTick(float deltaTime)
    {
        for (var slot = 0; slot < Slots; slot++)
        {
            var chest = _chests.GetLevelChestItem(slot);
            // An empty slot becomes (0, Idle). The box is compared along with the status, so a
            // chest replaced by another of the same status is still redrawn.
            var now = (chest?.BoxID ?? 0, chest?.Status ?? LevelChestStatus.Idle);
            if (_shown[slot] != now)
                ShowChest(slot, chest);
            _shown[slot] = now;
        }
    }

    private void ShowChest(int slot, LevelChestItemInfo? chest)
    {
        var icon = FindChild($"Content/ChestImage/orb_{slot}")!;
        // A missing chest, an idle one and one without a config row all give null here, which
        // hides the icon.
        var row = chest?.Status is LevelChestStatus.Idle ? null : chest?.GetCfg();
        icon.SetActive(row is not null);
        if (row is not null)
            icon.SetSprite(WorldHelper.GetElementIconUri(row.ElementID));
        (_glows[slot] ??= new LoopEffect(icon, ResDefine.SfxLevel.EffLevelBox))
            .Show(chest?.Status is LevelChestStatus.UnLock);
    }

    private void OnInstruction(InstructionEvent evt)
    {
        if (evt.ActionType == InstructionActionType.OpenLevelChest)
            OnShow();
    }

    private void OnClick()
    {
        UIQueueHelper.Enqueue<LevelChestUI>();
        MiscHelper.PlayButtonClickActor(FindChild("Content")!);
        Analyzer.ScrMap.ClickLevelChest(_chests.GetLevelChestValidCount());
    }
}
