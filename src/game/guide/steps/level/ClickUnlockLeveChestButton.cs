using OrvoFramework.Game;
using OrvoGame.Level;
using OrvoGame.UI.Level;

namespace OrvoGame.Guide;

public sealed class ClickUnlockLeveChestButton : HandStep
{
    /// <summary>The button starts the first chest only while that is locked and no other is under way.</summary>
    protected override bool IsNeedless => LevelManager.Info.GetLevelChestUnlockInfo() is var chests
        && (chests.GetLevelChestItem(0)?.Status != LevelChestStatus.Lock || chests.GetUnLockingItem() is not null);

    protected override bool IsLost => UIManager.IsClosed<LevelChestUI>();

    protected override void Begin() => FinishOn<UnlockLevelChestEvent>();

    protected override SceneObject? FindTarget() =>
        FindIn<LevelChestUI>("Dialog/Content/MyLevelChestItem0/ChestGraphic/ConfirmButton");
}
