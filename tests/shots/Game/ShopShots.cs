/*
 * Opens the shop from the camp, from a mission and from within a challenge level, and pictures its
 * tabs, purchases and the daily calendar. Some methods tap NavShop, others let MissionGuideHelper
 * jump to an item. Items are then tapped by a widget name built from their ID.
 */
using OrvoGame;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.Home;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class ShopShots : GameShots
{
    public void ShopTabs()
    {
        Player.Tap("NavigationUI/NavShop");
        foreach (var tab in new[] { "DailyUI", "NpcUI", "TreasureUI", "BuildUI" })
        {
            Player.Tap($"ShopUI/Content/{tab}/TitleButton");
            Player.Wait(0.8f);
            Snap(tab);
        }
        // The loop ends on another tab, so the daily one is opened again before its first offer is
        // tapped.
        Player.Tap("ShopUI/Content/DailyUI/TitleButton");
        Player.Tap($"ShopItem_{PlayerManager.GetShopInfo().ShopDailyItemInfoList[0]!.ID}/Content");
        Player.Wait(0.8f);
    }

    public void ShopStars()
    {
        // The stars are added before the jump, so the item is already affordable in the first
        // picture.
        HomeManager.AddStarCount(20, Configure.Key.From.mission);
        MissionGuideHelper.JumpToTarget(104, "mission");
        Player.Wait(0.8f);
        Snap("ready");
        Player.Tap("ShopItem_104/Content");
        Player.Wait(0.2f);
    }

    public void ShopSoldOut()
    {
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Gem, 500);
        MissionGuideHelper.JumpToTarget(10, "mission");
        foreach (var offer in PlayerManager.GetShopInfo().ShopDailyItemInfoList)
            while (!offer!.IsSoldOut)
            {
                Player.Tap($"ShopItem_{offer.ID}/Content");
                Player.Wait(0.4f);
                Player.Tap("MessageBoxUI/Dialog/Button/Button1");
                Player.Wait(0.6f);
            }
        Player.Wait(1);
        Snap("earned");
        Player.Tap($"ShopItem_{PlayerManager.GetShopInfo().LockItemInfo.ID}/Content");
        Player.Wait(1.5f);
    }

    public void ShopBought()
    {
        Player.Tap("NavigationUI/NavShop");
        Player.Tap("ShopItem_101/Content");
        Player.Wait(0.25f);
        Snap("card");
        Player.Tap("ShopUI/Content/TitlePanel/CloseButton");
        Player.Wait(0.4f);
    }

    public void ShopInChallenge()
    {
        Stage.Level(Player, 8);
        Player.Tap("NavigationUI/NavShop");
        Player.Wait(0.8f);
    }

    public void Calendar()
    {
        UIQueueHelper.Enqueue<DailyChargeUI>();
        Player.Wait(0.8f);
        Snap("new");
        // Sixteen days pass, 1,382,400 seconds. Rewards 3 to 16 without 15, and then 0, are
        // detached, 14 in all; 1, 2 and 15 are left alone.
        Player.LookAway(16 * 86400);
        for (var day = 3; day < 17; day++)
            if (day != 15)
                DailyChargeDataHandler.DetachReward(day);
        DailyChargeDataHandler.DetachReward(0);
        Player.Wait(3);
    }
}
