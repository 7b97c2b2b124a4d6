/*
 * Turns gem store purchases into gems, orbs and updated purchase records. Deliver listens for the
 * purchases that IAPSystem announces, while ClaimMonthCard pays the later days of a card on
 * request.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Config.IAP;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;
using OrvoGame.World.LootOrb;

namespace OrvoGame.DataHandler;

/// <summary>Pays out gem packs and month cards.</summary>
public static class GemStoreDataHandler
{
    public static void Deliver(IAPDeliveryEvent purchase)
    {
        // Bundles have reward ids above the bound and are left to BundleSystem.
        if (ConfigManager.Charge[purchase.ChargeID] is not { RewardID: < ChargeCfgLine.BundlesAbove } charge
            || ConfigManager.ChargeReward[charge.RewardID] is not { } row)
            return;
        var gifts = row.GetRewardList();
        // For a month card this also counts the first daily claim, so the gems added next are that
        // day's, and ClaimMonthCard refuses until tomorrow.
        PlayerManager.IAPSys.GetInfo(row).OnBuy();
        PlayerManager.AddCurrency(CurrencySourceType.IAP, CurrencyType.Gem, row.RewardGem);
        if (gifts is not null)
            HomeManager.PushOrb(gifts, TextId.YourPurchase, LootOrbQuality.Level3, true);
        purchase.MarkDelivered();
        Analyzer.ActGemGet.Purchase(row.RewardGem, charge.ID);
    }

    /// <summary>Today's gems of a running card, once.</summary>
    public static bool ClaimMonthCard(ChargeRewardCfgLine row)
    {
        // Only month card rows have a record of this type, so other rows end here too.
        if (PlayerManager.IAPSys.GetInfo(row) is not IAPMonthItemInfo card || !card.CanClaim())
            return false;
        // The claim is recorded before the gems are added, so a second call on the same day
        // returns false.
        card.OnClaim();
        PlayerManager.AddCurrency(CurrencySourceType.IAP, CurrencyType.Gem, row.RewardGem);
        Analyzer.ActGemGet.Daily(row.RewardGem, card.ClaimCount);
        EventManager.SendGuarded<IAPMonthClaimEvent>();
        return true;
    }
}
