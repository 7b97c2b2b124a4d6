/*
 * Claims the star chest, opens the level chests that are ready, and sets one locked chest going if
 * none is under way. Slots reads the statuses afresh at each call, and Confirm takes a tap as done
 * when the slot has left its former status.
 */
using OrvoGame;
using OrvoGame.Data.Instruction;
using OrvoGame.Level;
using OrvoGame.Player;

namespace Tolvan.Play;

/// <summary>The star chest and the levels' chests, on the level map.</summary>
internal sealed class MapChests(Visit visit) : Errand(visit)
{
    public override bool IsDue => HasStarChest || HasLevelChest;

    private static LevelChestUnlockInfo Chests => LevelManager.Info.GetLevelChestUnlockInfo();

    private static bool HasStarChest => PlayerManager.StarChestSys.IsCanClaim();

    /// <summary>
    /// A locked chest counts only while no other is unlocking, or the errand would stay due with
    /// nothing to tap.
    /// </summary>
    private static bool HasLevelChest =>
        InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenLevelChest)
        && (Slots(LevelChestStatus.UnLock).Any()
            || (Slots(LevelChestStatus.Lock).Any() && Chests.GetUnLockingItem() is null));

    public override void Do()
    {
        // The pattern matches any number; it only keeps the stars from before the tap, as a claim
        // shows in their fall.
        if (HasStarChest && PlayerManager.StarChestSys.Stars() is var stars)
            Claim(Deed.StarChest, "StarChestEntranceUI/Content", () => PlayerManager.StarChestSys.Stars() < stars);
        if (!HasLevelChest)
            return;
        Visit.Tap("LevelChestEntranceUI/Content");
        foreach (var slot in Slots(LevelChestStatus.UnLock))
            Confirm(Deed.LevelChest, slot, LevelChestStatus.UnLock);
        if (Chests.GetUnLockingItem() is null)
            foreach (var slot in Slots(LevelChestStatus.Lock).Take(1))
                Confirm(Deed.LevelChestBegun, slot, LevelChestStatus.Lock);
    }

    /// <summary>
    /// An empty slot gives null, which equals no status, so it is left out.
    /// </summary>
    private static IEnumerable<int> Slots(LevelChestStatus status) =>
        Enumerable.Range(0, Configure.Level.MAX_CHEST_COUNT)
            .Where(slot => Chests.GetLevelChestItem(slot)?.Status == status);

    private void Confirm(Deed deed, int slot, LevelChestStatus from) => Claim(
        deed,
        $"LevelChestUI/Dialog/Content/MyLevelChestItem{slot}/ChestGraphic/ConfirmButton",
        () => !Slots(from).Contains(slot));
}
