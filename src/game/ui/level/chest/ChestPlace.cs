/*
 * Draws one chest slot from the level chest record, looking the chest up again on each access
 * instead of keeping it. The owner calls Refresh over and over: the time bar is updated each time,
 * while the rest is redrawn only when the status differs from the one last drawn. The owner also
 * wires the clicks, through the two button paths, and the active button decides which of them the
 * player can press.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Level;
using Resource;

namespace OrvoGame.UI.Level;

/// <summary>One slot in the window of level chests. It follows the record.</summary>
internal sealed class ChestPlace : WidgetRoot
{
    public const string ConfirmButton = "ChestGraphic/ConfirmButton";
    public const string BuyButton = "ChestGraphic/BuyButton";

    private const string Stand = "ChestGraphic/ChestImageBg";

    /// <summary>
    /// Null until the first Refresh, which therefore draws in full even for a free slot and plays
    /// no effect.
    /// </summary>
    private LevelChestStatus? _shown;

    public ChestPlace(SceneObject root, int index)
    {
        (UITransform, Index) = (root, index);
        Refresh();
    }

    public int Index { get; }

    /// <summary>Null while the slot is free.</summary>
    public LevelChestItemInfo? Chest =>
        LevelManager.Info.GetLevelChestUnlockInfo().GetLevelChestItem(Index) is { } chest
        && chest.Status != LevelChestStatus.Idle && chest.GetCfg() is not null ? chest : null;

    public SceneObject Picture => FindChild(Stand + "/ChestImage")!;

    public void Refresh()
    {
        var chest = Chest;
        if (chest is not null)
            ChestTimeBar.Show(FindChild("ChestGraphic/Progress")!, chest);
        // A missing chest counts as Idle, so a slot that empties is a change of status too and
        // swaps the graphics.
        var status = chest?.Status ?? LevelChestStatus.Idle;
        if (status == _shown)
            return;
        if (_shown is not null)
            SfxManager.PlayParticleSfx(UITransform, ResDefine.SfxLevel.EffStarGet1, position: new Vector2(0, 40));
        _shown = status;
        SetActive("EmptyGraphic", chest is null);
        SetActive("ChestGraphic", chest is not null);
        if (chest is not null)
            ShowChest(chest);
    }

    private void ShowChest(LevelChestItemInfo chest)
    {
        var (elementID, isReady) = (chest.GetCfg()!.ElementID, chest.Status == LevelChestStatus.UnLock);
        Picture.SetSprite(WorldHelper.GetElementOrNpcIconUri(elementID));
        this.SetText("ChestGraphic/NameText", WorldHelper.GetElementOrNpcName(elementID));
        SetActive(Stand + "/Lock", chest.Status == LevelChestStatus.Lock);
        SetActive(Stand + "/Rays", isReady);
        SetActive(BuyButton, chest.Status == LevelChestStatus.UnLocking);
        // Locked and ready chests share the confirm button; only a chest that is waiting trades it
        // for the buy button.
        SetActive(ConfirmButton, chest.Status != LevelChestStatus.UnLocking);
        UITransform.SetGemPrice(BuyButton + "/Text", chest.GetUnLockChestPrice());
        if (!isReady)
            return;
        this.SetText(ConfirmButton + "/Text", Lang.Get(TextId.OpenChest));
        this.SetButtonLook(ConfirmButton, ButtonLook.Orange);
        MiscHelper.PlayBreathe(Picture, 1.1f, 0.5f);
    }
}
