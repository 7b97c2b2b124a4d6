/*
 * Sells a full refill of energy for gems and gives one point for a watched ad. Missing energy,
 * price and gem balance are computed on each read, so they follow energy that returns while the
 * window is open; the change event redraws the price and closes the window once nothing is
 * missing. Whether the ad is offered is settled once, on opening. Either offer closes the window,
 * and a purchase that fails goes on to OpenIapUi.
 */
using OrvoFramework.Game;
using OrvoGame.DataHandler.Level;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace OrvoGame.UI.Level;

/// <summary>All energy for gems, or a point for an ad. Opened with the name of the place that asks for it.</summary>
public sealed class GetUserPowerUI() : DialogUI(UIDepthMode.Top, 1)
{
    private const string Refill = "Dialog/Content/RefillEnergy";
    private const string ByAd = "Dialog/Content/RecoverEnergyByAd";
    private const int POWER_ADD_COUNT = 1;
    /// <summary>
    /// Yields " +1". An interpolated string that holds a number cannot be const.
    /// </summary>
    private static readonly string Gain = $" +{POWER_ADD_COUNT}";

    private static int Needed => HomeManager.GetUserPowerInfo().Missing;

    private static int Price => HomeManager.GetUserPowerInfo().RefillPrice;

    private static bool CanPay => PlayerManager.GetCurrency(CurrencyType.Gem) >= Price;

    public override void OnBack()
    {
        base.OnBack();
        Analyzer.DlgPower.ClickClose();
        // With 1 or 0 energy, leaving without help queues the offer to go to the camp; with 2 or
        // more nothing follows.
        if (HomeManager.GetUserPower() <= 1)
            UIQueueHelper.Enqueue<ReturnCampUI>();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        // With nothing missing no ad is offered, even if one is ready, and the SDK is not asked.
        var hasAd = Needed > 0 && GameSDKManager.IsCanShowAdReward();
        Analyzer.DlgPower.ShowFrom(HomeManager.GetUserPower(), (string)paramsList[0]!);
        Analyzer.DlgPower.Show(Needed, Price, hasAd);
        ShowPrice();
        this.SetText($"{Refill}/BgImage/PowerTextDia", $"{TalentHelper.CalculateUserPowerLimit()}");
        this.SetText($"{ByAd}/BgImage/PowerTextAd", $"{POWER_ADD_COUNT}");
        SetActive(ByAd, hasAd);
        SetActive("Dialog/Content/SplitImage", hasAd);
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton($"{Refill}/BuyButton", OnBuyBtnClick);
        this.AddButton($"{ByAd}/AdButton", OnAdBtnClick);
        Listen<UserPowerChangedEvent>(OnPowerChanged);
        OnTick(0);
    }

    protected override void OnTick(float deltaTime) =>
        this.SetCountdown($"{Refill}/BgImage/CountDownText", HomeManager.GetUserPowerInfo().GetRemainTime(), Gain);

    private void ShowPrice() => UITransform.SetGemPrice($"{Refill}/BuyButton/BuyText", Price);

    /// <summary>It comes back while the window is open, until there is nothing left to buy.</summary>
    private void OnPowerChanged()
    {
        ShowPrice();
        if (Needed == 0)
            UIQueueHelper.Close(this);
    }

    private void OnBuyBtnClick()
    {
        // Energy may have filled up by itself before the click; then there is nothing to buy.
        if (Needed == 0)
            return;
        // Reported ahead of the purchase, as all three values are computed live and would
        // afterwards describe the new state.
        Analyzer.DlgPower.ClickPurchase(Needed, Price, CanPay);
        UIQueueHelper.Close(this);
        // The result of the purchase decides what follows; CanPay only feeds the report.
        if (LevelDataHandler.BuyUserPowersByGem())
        {
            AudioManager.PlaySound(Configure.Audio.BuySuccessUri);
            return;
        }

        MiscHelper.ShowCurrencyNotEnoughToast(CurrencyType.Gem);
        MiscHelper.OpenIapUi(WorldHelper.GetWorldName());
    }

    /// <summary>
    /// The last callback only closes the window, without energy and without a claim report.
    /// </summary>
    private void OnAdBtnClick() =>
        GameSDKManager.ShowRewardAd(Analyzer.AD.From.RestoreUser, OnAdClosed, () => UIQueueHelper.Close(this));

    private void OnAdClosed(bool isWatched)
    {
        // Read before the point is added, so the report carries the old energy: 3, when the ad
        // lifts it to 4.
        var before = HomeManager.GetUserPower();
        if (isWatched)
            HomeManager.AddUserPower(POWER_ADD_COUNT);
        UIQueueHelper.Close(this);
        Analyzer.DlgPower.ClickClaim(before, isWatched);
    }
}
