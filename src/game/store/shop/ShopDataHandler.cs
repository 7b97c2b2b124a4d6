using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Shop;
using OrvoGame.World;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Npc;

namespace OrvoGame.DataHandler;

/// <summary>Sells the goods of the item shop into the loaded world.</summary>
public static class ShopDataHandler
{
    private static ShopSystem Shop => PlayerManager.ShopSys;

    /// <summary>False, and nothing is paid, unless the offer is open, in stock and within the player's means.</summary>
    /// <param name="id">The thing or worker that comes.</param>
    public static bool Buy(int id, ShopItemType type, Vector2Int position, ShopCfgLine cfg, string tabName)
    {
        if (WorldManager.GetWorld() is not { } world || Pay(id, type, cfg) is not { } price)
            return false;
        Shop.AddPurchasedItem(Deliver(world, id, position));
        Report(cfg, price, tabName);
        Analyzer.CoreEntity.ShopGain(id);
        EventManager.SendGuarded(new ShopBuyItemEvent(type, id));
        return true;
    }

    public static bool BuyNpcInBook(int shopID)
    {
        var cfg = ConfigManager.NormalShop[shopID]!;
        var position = MiscHelper.FindPositionOnGetNewItem(Vector2Int.One);
        if (!Buy(cfg.ItemPutID, ShopItemType.Normal, position, cfg, "book"))
            return false;
        AudioManager.PlaySound(Configure.Audio.BuySuccessUri);
        return true;
    }

    /// <summary>Stock and prices of that world are as new; what was unlocked stays so.</summary>
    public static void ResetShopItemInfosBySceneID(int sceneId)
    {
        foreach (var record in Shop.ShopInfo.ShopNormalItemInfoList.Values)
            if (ConfigManager.NormalShop[record.ID] is { } line && line.Scene == sceneId)
                (record.Balance, record.BuyCount, record.Price) = (line.Num, 0, line.Price);
    }

    /// <summary>The record changes first: the shop's cells read it when they hear of the payment.</summary>
    /// <returns>The price; null when nothing is paid.</returns>
    private static int? Pay(int id, ShopItemType type, ShopCfgLine cfg)
    {
        var status = Shop.GetCfgStatus(cfg);
        // The book sells whatever the stars have opened, without the shop's tap.
        if (status == ShopItemStatus.TapToUnlock && cfg is NormalShopCfgLine)
            status = Shop.GetRecord(cfg)!.GetSaleStatus(cfg.CurrencyType);
        if (status == ShopItemStatus.Lack)
            EventManager.SendGuarded(new ShopBuyItemFailEvent(type, id));
        if (status != ShopItemStatus.Available)
            return null;

        var record = Shop.GetRecord(cfg)!;
        var price = record.Price;
        record.Balance--;
        record.BuyCount++;
        if (cfg is NormalShopCfgLine line)
            RaisePrice(record, line);
        else if (cfg is TradeShopCfgLine { Order: <= ShopInfo.DailyItemCount } trade && record.IsSoldOut)
            Shop.ShopInfo.LockItemInfo.ConditionList[trade.Order - 1] = true;
        PlayerManager.CostCurrency(cfg.CurrencyType, price);
        return price;
    }

    private static void RaisePrice(ShopItemInfo record, NormalShopCfgLine line)
    {
        if (BuildingPrices.IsBuilding(WorldHelper.GetElementKind(line.ItemID)))
            return;
        var price = line.Price + record.BuyCount * line.PriceIncrease;
        record.Price = line.PriceCap == -1 ? price : Math.Min(price, line.PriceCap);
    }

    private static void Report(ShopCfgLine cfg, int price, string tabName)
    {
        if (cfg.CurrencyType == CurrencyType.Wood)
            Analyzer.ActWoodCost.Purchase(cfg.ID, price, tabName);
        else if (cfg.CurrencyType == CurrencyType.Coin)
            Analyzer.ActCoinCost.Purchase(cfg.ID, price, tabName);
        else
            Analyzer.ActGemCost.PurchaseItem(cfg.ID, price, tabName);
    }

    private static WorldBaseEntity? Deliver(GameWorld world, int id, Vector2Int position) => WorldHelper.IsNpc(id)
        ? NpcDataHandler.Welcome(id, world.GetTileWorldPosWithIndex(position))
        : world.GetElementLayer().PushElement(id, position, true, true, null, TextId.FromShop, LootOrbQuality.Level1);
}
