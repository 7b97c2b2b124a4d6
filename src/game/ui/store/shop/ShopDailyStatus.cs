using OrvoGame.Config.Home;

namespace OrvoGame.UI.Shop;

/// <summary>The tab of the daily offers, with the time that they have left.</summary>
internal sealed class ShopDailyStatus(SceneObject root) : AShopUIStatus(root, 0, "trade", Shop.IsDailyEnable)
{
    internal override void OnTick() => this.SetCountdown("Hint/TimeBg/TimeText", Shop.ShopInfo.Countdown);

    protected override int GetAvailableCount() => Shop.GetDailyAvailableCount();

    protected override IEnumerable<ShopCfgLine> GetLines() => Shop.GetDailyLines();

    protected override void ShowChosen(bool isChosen)
    {
        base.ShowChosen(isChosen);
        SetActive("Hint", isChosen && !IsLocked);
        OnTick();
    }
}
