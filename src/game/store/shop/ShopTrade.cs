using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.Helper;
using OrvoGame.Player.Currency;

namespace OrvoGame.Player.Shop;

/// <summary>Three offers a day, and a fourth that opens when they are sold out.</summary>
internal sealed class ShopTrade(ShopInfo info)
{
    private readonly Metronome _second = new();

    public void Tick(float deltaTime)
    {
        if (!_second.Tick(deltaTime))
            return;
        info.Countdown--;
        CheckRefresh();
    }

    /// <summary>Draws once however many days were missed, and keeps the time of day of the first start.</summary>
    public bool CheckRefresh()
    {
        if (info.Countdown > 0)
            return false;
        var period = Math.Max(ConfigManager.CoreData.dailyShopTime, 1);
        info.Countdown = period + info.Countdown % period;
        Redraw();
        EventManager.SendGuarded<ShopTradeRedrawnEvent>();
        return true;
    }

    /// <summary>Null for a line that isn't on offer today.</summary>
    public ShopItemInfo? GetRecord(TradeShopCfgLine line) =>
        line.Order <= ShopInfo.DailyItemCount ? info.GetDailyItemInfoByID(line.ID)
        : info.LockItemInfo.ID == line.ID ? info.LockItemInfo
        : null;

    public ShopItemStatus GetStatus(TradeShopCfgLine line) => GetRecord(line) switch
    {
        null => ShopItemStatus.Hide,
        ShopLockItemInfo { IsEarned: false } => ShopItemStatus.Lock,
        ShopLockItemInfo { Unlock: false } => ShopItemStatus.TapToUnlock,
        var record => record.GetSaleStatus(CurrencyType.Gem),
    };

    private static TradeShopCfgLine? Draw(int order)
    {
        var power = PlayerManager.GetHomeInfo().DragonPower;
        var lines = ConfigManager.TradeShop.GetLineList().Values
            .Where(line => line.Order == order && line.ComesAt(power)).ToList();
        return MiscHelper.DrawByWeight(lines, static line => line.Weight);
    }

    /// <summary>From a place with nothing to draw onwards, the old offers stay.</summary>
    private void Redraw()
    {
        for (var slot = 0; slot < ShopInfo.DailyItemCount; slot++)
        {
            if (Draw(slot + 1) is not { } line)
                return;
            info.ShopDailyItemInfoList[slot] =
                new ShopItemInfo { ID = line.ID, Balance = line.Num, Price = line.Price, Unlock = true };
        }
        if (Draw(ShopInfo.DailyItemCount + 1) is { } secret)
            info.LockItemInfo = new ShopLockItemInfo { ID = secret.ID, Balance = secret.Num, Price = secret.Price };
    }
}
