/*
 * Sells the immediate opening of one chest for gems. OnOpen fetches the chest by the slot index in
 * its first parameter and keeps it; price and remaining time are read from it anew at each use.
 * OnTick closes the window once the chest is neither locked nor waiting, so it also goes away when
 * the wait runs out. Buy reports the click whether or not the gems suffice, and unlocks only if
 * they do.
 */
using OrvoFramework.Game;
using OrvoGame.DataHandler.Level;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace OrvoGame.UI.Level;

/// <summary>Offers to open a chest at once, until it is open. Takes its slot and what the player had pressed.</summary>
public sealed class LevelChestUnlockUI() : BaseUI(UIDepthMode.Top, 2)
{
    private LevelChestItemInfo _chest = null!;

    private int Price => _chest.GetUnLockChestPrice();

    private bool IsShut => _chest.Status is LevelChestStatus.Lock or LevelChestStatus.UnLocking;

    public override void OnBack()
    {
        Analyzer.DlgLevelChestUnlock.ClickClose(_chest.BoxID, Price, _chest.GetRemainTime());
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        // The slot must hold a chest with a config row, as both are used below without a check.
        _chest = LevelManager.Info.GetLevelChestUnlockInfo().GetLevelChestItem((int)paramsList[0]!)!;
        Analyzer.DlgLevelChestUnlock.ShowFrom((string)paramsList[1]!);
        Analyzer.DlgLevelChestUnlock.Show(_chest.BoxID, Price, _chest.GetRemainTime());
        this.SetSprite("Dialog/ChestImage", WorldHelper.GetElementIconUri(_chest.GetCfg()!.ElementID));
        // The box number is turned into a list index by taking one off: box 1 uses entry 0.
        MiscHelper.PlayParticleSfxBack(
            FindChild("Dialog/ChestImage")!, Configure.Effect.LevelChest[_chest.BoxID - 1], isLoop: true,
            position: new Vector2(0, -90));
        UITransform.SetGemPrice("Dialog/BuyButton/Text", Price);
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/BuyButton", Buy);
        this.CloseBeside();
        this.SwallowDoubleClick();
        // Fills the bar without waiting for the first regular tick.
        OnTick(0);
    }

    protected override void OnTick(float deltaTime)
    {
        if (IsShut)
            ChestTimeBar.Show(FindChild("Dialog/Progress")!, _chest);
        else
            UIManager.CloseUI(this);
    }

    private void Buy()
    {
        // The wait may have ended since the last tick; then nothing is charged or reported.
        if (!IsShut)
            return;
        var isEnough = PlayerManager.CheckCurrencyEnough(CurrencyType.Gem, Price);
        Analyzer.DlgLevelChestUnlock.ClickPurchase(
            _chest.BoxID, Price, _chest.GetRemainTime(), isEnough ? "success" : "fail");
        if (!isEnough)
        {
            MiscHelper.ShowCurrencyNotEnoughToast(CurrencyType.Gem);
            return;
        }
        // Price is computed from the chest, so the cost is reported before the unlock changes the
        // chest.
        Analyzer.ActGemCost.UnlockLevelChest(Price, _chest.BoxID);
        LevelDataHandler.UnlockLevelChestByGem(_chest);
        AudioManager.PlaySound(Configure.Audio.Level.UnlockLevelChest);
        UIManager.CloseUI(this);
    }
}
