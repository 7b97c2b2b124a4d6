/*
 * Offers to wake the sleepers of one house, all of them for gems or a single one for a watched ad.
 * OnOpen has to store the house before anything else, because the ID, the price and the texts are
 * all read from it. ShowSleepers fills the window, and OnTick runs it again whenever the price
 * changes, so the window also closes by itself once nobody is left to wake.
 */
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Npc;

namespace OrvoGame.UI.World;

/// <summary>Wakes all sleepers of a house for gems, or the best one for an ad.</summary>
public sealed class WorldHouseSpeedUI() : DialogUI(UIDepthMode.Top, 2)
{
    private const string All = "Dialog/Content/RecoverAll";
    private const string First = "Dialog/Content/RecoverFirst";

    private BuildHouseItem _house = null!;
    /// <summary>
    /// The price last written to the button. With 61 seconds left it is (61 + 59) / 60 = 2, with 60
    /// it is 1, and with 0 it is 0, which closes the window.
    /// </summary>
    private int _shownPrice;

    private int HouseID => _house.GetBuild().ElementID;

    /// <summary>A gem for each minute begun.</summary>
    private int Price => (_house.GetRemainTime() + 59) / 60;

    public override void OnBack()
    {
        Analyzer.DlgHouse.ClickClose(HouseID, Price);
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        // The order is that of WorldHouseUI.OpenDialog: the house, then whether the ad is offered.
        _house = (BuildHouseItem)paramsList[0]!;
        var withAd = (bool)paramsList[1]!;
        // On false the window is already closing, so no button is wired and no showing is
        // reported.
        if (!ShowSleepers())
            return;
        this.SetSprite($"{All}/BgImage/HouseIcon", WorldHelper.GetElementIconUri(HouseID));
        this.AddButton($"{All}/BuyButton", WakeAll);

        SetActive(First, withAd);
        this.AddButton($"{First}/AdButton", WakeBest);

        this.AddButton("Dialog/CloseButton", OnBack);
        Analyzer.DlgHouse.Show(HouseID, Price);
        if (withAd)
            Analyzer.DlgHouse.ShowAd(HouseID);
        var npcs = _house.GetBuild().GetWorld().GetNpcLayer();
        OLogger.OInfo($"\nHighest: \n{List(npcs.Matcher.WithHighestLevel())}\nAll npc: \n{List(npcs.GetNpcList())}");
    }

    /// <summary>They wake by themselves, too.</summary>
    protected override void OnTick(float deltaTime)
    {
        if (Price != _shownPrice)
            ShowSleepers();
    }

    private static string List(List<BaseNpc> npcs) => string.Concat(npcs.Select(static (npc, i) =>
        $"{i + 1:00}. NpcId: {npc.NpcID} ==> NpcName: {npc.NpcName} ==>\t [Lv. {npc.Level}] \n"));

    /// <summary>Without any the window closes, and the answer is false.</summary>
    private bool ShowSleepers()
    {
        // Stored before the check, so that OnTick doesn't ask to close again while the price stays
        // at 0.
        _shownPrice = Price;
        if (_shownPrice < 1 || _house.GetHighestLevelNpc() is not { } best)
        {
            UIQueueHelper.Close(this);
            return false;
        }

        this.SetText($"{All}/BgImage/NpcCount", Lang.Get(TextId.SleepersInHouse, _house.GetSleepCount()));
        UITransform.SetGemPrice($"{All}/BuyButton/BuyText", _shownPrice);
        this.SetText($"{First}/BgImage/EnergyImg/Text", $"{ConfigManager.Npc[best.NpcID]!.Endurance}");
        this.SetText($"{First}/BgImage/NpcLevel", RewardCell.FormatLevel(best.Level));
        this.SetSprite($"{First}/BgImage/NpcIcon", WorldHelper.GetNpcIconUri(best.NpcID));
        return true;
    }

    private void WakeAll()
    {
        // Read before anyone wakes, for both depend on the remaining sleep and are still needed
        // for the reports below.
        var (price, time) = (Price, _house.GetRemainTime());
        // Paying comes first: without enough gems nobody wakes and the window stays open.
        if (!PlayerManager.CostCurrency(CurrencyType.Gem, price))
        {
            Analyzer.DlgHouse.ClickRestore(HouseID, price, false);
            MiscHelper.ShowCurrencyNotEnoughToast(CurrencyType.Gem);
            return;
        }
        _house.QuickSpeedAllByGem();
        Analyzer.DlgHouse.ClickRestore(HouseID, price, true);
        Analyzer.ActGemCost.RestoreNpc(price, time);
        UIQueueHelper.Close(this);
    }

    private void WakeBest()
    {
        // The answer may come when this window is closed and the house gone, hence the check of
        // IsAlive.
        GameSDKManager.ShowRewardAd(Analyzer.AD.From.RestoreNpc, isWatched =>
        {
            if (isWatched && _house.IsAlive)
                _house.AwakenBest();
        });
        Analyzer.DlgHouse.ClickAd(HouseID);
        UIQueueHelper.Close(this);
    }
}
