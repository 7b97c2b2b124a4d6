/*
 * Plays on the event's island once a visit, until the last tier and the gift are won. A waiting
 * rank reward makes the errand due as well, and then Do taps the same entry, settles in the camp
 * and stops there. Otherwise it buys a helper if that can be spared, plays, and opens the rank
 * board.
 */
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Activity;

namespace Tolvan.Play;

/// <summary>A stay on the event's island on each visit until all is won, and afterwards the rank's reward.</summary>
internal sealed class ActivityStay(Visit visit) : Errand(visit)
{
    private const float Stay = 300;

    private int _lastVisit;

    /// <summary>
    /// The reward stands outside the rule of one stay a visit, so it can still be fetched after a
    /// stay.
    /// </summary>
    public override bool IsDue => HasRankReward || (_lastVisit != Visit.Number && IsRunning && !IsAllWon);

    private static ActivitySystem Activities => PlayerManager.ActivitySys;

    private static bool IsRunning => Sight.Bar("Activity/ActivityIconImage/Bg") is not null;

    private static bool HasRankReward => Sight.Bar("Activity/RewardIconImage") is not null;

    /// <summary>
    /// The index has to have passed the last tier: with 5 tiers it must be 5, not 4.
    /// </summary>
    private static bool IsAllWon => Activities.Info is { IsMissRewardClaimed: true } info
        && info.CollectTierIndex == Activities.GetActivityCfg(info.ActivityID)!.CollectTierList!.Length;

    public override void Do()
    {
        // Read before the tap, so that the whole trip follows one case even if the icon goes.
        var isForReward = HasRankReward;
        Visit.Tap("NavigationUI/Activity");
        Visit.Settle(isForReward ? WorldHelper.IsCampWorld : WorldHelper.IsActivityWorld);
        if (isForReward)
            return;
        BuyHelper();
        Play();
        // The play also ends when the island has been left, and then there is no board to open.
        if (WorldHelper.IsActivityWorld())
            Claim(Deed.Board, "ActivityMainUI/Content/Rank/Rank", static () => Widgets.IsShown("ActivityRankItem"));
    }

    private void Play()
    {
        // Kept from before the play, so that only the gain of this stay counts: from tier 2 to
        // tier 4 adds 2.
        var (tier, hadGift) = (Activities.Info.CollectTierIndex, Activities.Info.IsMissRewardClaimed);
        Visit.Play([0, 1, 2, 3], Stay, static () => !WorldHelper.IsActivityWorld() || IsAllWon);
        Visit.Settle();
        // Set only after the play, so a stay that an Interruption cut short is still due in this
        // visit.
        _lastVisit = Visit.Number;
        Visit.Done.Add(Deed.IslandStay);
        Visit.Done.Add(Deed.EventTier, Activities.Info.CollectTierIndex - tier);
        if (Activities.Info.IsMissRewardClaimed && !hadGift)
            Visit.Done.Add(Deed.EventGift);
    }

    /// <summary>The cheapest, once in an event.</summary>
    private void BuyHelper()
    {
        var offer = Activities.GetActivityShopCfg(Activities.Info.ActivityID)!.ItemList[0];
        var stock = Activities.Info.ShopItemInfoList![0];
        // A balance below the offer's count shows that one has been bought, which is also what
        // Claim waits for.
        if (stock.Balance < offer.Count || !CanSpare(offer.Cost))
            return;
        Visit.Tap("ActivityMainUI/Shop");
        Visit.Tap("ActivityShopUI/Dialog/Content/ShopItem1/PriceButton");
        Claim(Deed.EventPurchase, Yes, () => stock.Balance < offer.Count);
        Visit.Settle();
    }
}
