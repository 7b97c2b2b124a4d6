/*
 * Runs the window of chest slots: it builds one ChestPlace for each slot, refreshes them on each
 * tick and decides what a click means. Confirm collects a ready chest and starts the wait of a
 * locked one if no other chest is waiting; otherwise it goes to the unlock window, where the buy
 * button leads directly. Unlock and Collect change the record first and refresh the place after
 * it, so that the slot shows the new status without waiting for a tick.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoGame.DataHandler.Level;
using OrvoGame.Helper;
using OrvoGame.Level;

namespace OrvoGame.UI.Level;

/// <summary>The three chests from levels. One at a time opens by waiting, any of them for gems.</summary>
public sealed class LevelChestUI() : DialogUI(UIDepthMode.Top, 0)
{
    private readonly LevelChestUnlockInfo _chests = LevelManager.Info.GetLevelChestUnlockInfo();
    private readonly List<ChestPlace> _places = [];

    protected override void OnOpen(object?[] paramsList)
    {
        this.AddButton("Dialog/CloseButton", OnBack);
        for (var i = 0; i < Configure.Level.MAX_CHEST_COUNT; i++)
        {
            // Declared inside the loop, so that both lambdas capture the place of their own slot.
            var place = new ChestPlace(FindChild($"Dialog/Content/MyLevelChestItem{i}")!, i);
            place.AddButton(ChestPlace.ConfirmButton, () => OnConfirm(place));
            place.AddButton(ChestPlace.BuyButton, () => OnBuy(place));
            _places.Add(place);
        }
        // Each box number is followed by a comma, so boxes 3 and 5 are reported as "3,5,".
        Analyzer.DlgLevelChest.ShowChest(string.Concat(_chests.Items.Select(static chest => $"{chest.BoxID},")));
        if (_chests.GetUnLockingItem() is { } unlocking)
            Analyzer.DlgLevelChest.ShowUnlock(
                unlocking.BoxID, unlocking.GetUnLockChestPrice(), unlocking.GetRemainTime());
    }

    protected override void OnTick(float deltaTime)
    {
        foreach (var place in _places)
            place.Refresh();
    }

    /// <summary>Nothing after a click too many, as the first has taken the button away.</summary>
    private void OnConfirm(ChestPlace place)
    {
        if (!place.FindChild(ChestPlace.ConfirmButton)!.IsActive)
            return;
        // The chest is looked up again here, so the choice rests on its status at the click, not
        // on the one last drawn.
        if (place.Chest is { Status: LevelChestStatus.UnLock } ready)
            Collect(place, ready);
        else if (place.Chest is not { Status: LevelChestStatus.Lock } locked)
            OLogger.OError("never get here!");
        else if (_chests.GetUnLockingItem() is null)
            Unlock(place, locked);
        else
            OnBuy(place);
    }

    private static void OnBuy(ChestPlace place)
    {
        // Only a locked chest is reported as an unlock click and passed on as "unlock"; one that
        // is already waiting goes on as "collect".
        var locked = place.Chest is { Status: LevelChestStatus.Lock } chest ? chest : null;
        if (locked is not null)
            ReportUnlock(locked);
        UIManager.OpenUI<LevelChestUnlockUI>(place.Index, locked is null ? "collect" : "unlock");
    }

    private static void ReportUnlock(LevelChestItemInfo chest) =>
        Analyzer.DlgLevelChest.ClickUnlock(chest.BoxID, chest.GetUnLockChestPrice(), chest.GetRemainTime());

    private void Unlock(ChestPlace place, LevelChestItemInfo chest)
    {
        // Reported before UnLock, so that price and remaining time are those from before the wait
        // starts.
        ReportUnlock(chest);
        chest.UnLock();
        // Puts up the buy button at once instead of the confirm button. The second half of a
        // double click could hit it, were it not swallowed next.
        place.Refresh();
        place.UITransform.SwallowDoubleClick();
        MotionManager.ExecuteMotion(place.Picture, MiscHelper.CreateUIQuickShakeMotion());
        EventManager.SendGuarded<UnlockLevelChestEvent>();
        AudioManager.PlaySound(Configure.Audio.Level.UnlockLevelChest);
    }

    private void Collect(ChestPlace place, LevelChestItemInfo chest)
    {
        AudioManager.PlaySound(Configure.Audio.Level.GetlockLevelChest);
        Analyzer.DlgLevelChest.ClickCollect(chest.BoxID);
        LevelDataHandler.CollectLevelChest(chest);
        EventManager.SendGuarded<CollectLevelChestEvent>();
        place.Refresh();
        ToastHelper.Show(Lang.Get(TextId.SentHome));
    }
}
