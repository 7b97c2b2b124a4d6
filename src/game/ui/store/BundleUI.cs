/*
 * Fills a bundle's sales dialog from its config line, counts down the time left and starts the
 * purchase. OnOpen reads the bundle and the times first, because the Show methods rely on those
 * fields. A buy click hands the order to the IAP system, and the outcome returns as an
 * IAPPurchasesEvent to OnPurchase, which closes the window on success or frees the button on
 * failure. When the time runs out, the window closes through OnBack.
 */
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Config.IAP;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Bundle;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;
using Resource;

namespace OrvoGame.UI.IAP;

/// <summary>Sells one bundle. <see cref="MiscHelper.OpenBundleUI"/> opens it.</summary>
public sealed class BundleUI() : DialogUI(UIDepthMode.Top, 5)
{
    private const string Talk = "Dialog/Content/TalkContent/";
    private const string PriceButton = "Dialog/Button/PriceButton";
    private const string Icon = "Bg/IconImage";
    private const int Cells = 4;

    /// <summary>
    /// Holds the effects that the Show methods start, so that OnClose can stop them.
    /// </summary>
    private readonly List<ParticleSfx?> _effects = [];
    private readonly Metronome _second = new(isDue: true);
    private BundleCfgLine _bundle = null!;
    private BundleType _type;
    private long _remainTime;
    private bool _isBuying;

    /// <summary>
    /// Asked anew each time, so that ShowPrices picks up a changed price when it runs again after
    /// the store's start.
    /// </summary>
    private string Price => PlayerManager.BundleSys.GetBundlePrice(_bundle.ID);

    public BundleType GetBundleType() => _type;

    public override void OnBack()
    {
        base.OnBack();
        Analyzer.DlgChargeBundle.ClickClose(_bundle.ID, Price, _remainTime);
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _bundle = ConfigManager.Bundle[(int)paramsList[0]!]!;
        (_remainTime, var countdownTime) = ((long)paramsList[1]!, (long)paramsList[2]!);
        _type = (BundleType)paramsList[3]!;
        ShowBackground();
        ShowSeller();
        ShowGifts();
        ShowPrices();
        ShowCountdown();
        // With a limit of 3600, 3000 seconds left show the clock and 5000 the seller's talk. A
        // limit of zero leaves the talk.
        var isEnding = countdownTime > 0 && _remainTime <= countdownTime;
        SetActive(Talk + "Time", isEnding);
        SetActive(Talk + "Talk", !isEnding);
        this.AddButton("Dialog/Button/CloseButton", OnBack);
        this.AddButton(PriceButton, OnBuyClick);
        Analyzer.DlgChargeBundle.Show(_bundle.ID, Price, _remainTime);
        Listen<IAPPurchasesEvent>(OnPurchase);
        Listen<IAPInitFinishEvent>(ShowPrices);
    }

    protected override void OnClose() => _effects.ForEach(static effect => SfxManager.StopSfx(effect));

    protected override void OnTick(float deltaTime)
    {
        // A bundle opened with no time left is not counted down and stays until the player closes
        // it; only a count that reaches zero here closes the window.
        if (_remainTime <= 0 || !_second.Tick(deltaTime))
            return;
        _remainTime--;
        ShowCountdown();
        if (_remainTime == 0)
            OnBack();
    }

    private void ShowBackground()
    {
        var layouts = Configure.IAP.BundleDialog;
        // layouts[1] serves types without a layout of their own. It is looked up even when it
        // isn't needed, so that key must exist.
        var background = DialogTrans.AddCell(layouts.GetValueOrDefault(_bundle.Type, layouts[1]), "Bg");
        background.SiblingIndex = 0;
        background.SetText("NameText", Lang.Get(_bundle.NameID));
        if (_bundle.EventGiftCount > 0)
            _effects.Add(SfxManager.PlayParticleSfx(
                background.Find("NameText"), ResDefine.SfxEffSeasonbundleTitle.EffSeasonbundleTitle, true));
    }

    private void ShowSeller()
    {
        var place = FindChild("Dialog/Button/NpcImage")!;
        // Without a template the place gets no figure, but its effect still plays.
        AssetManager.CreateTemplateSync(WorldHelper.GetNpcTemplateUri(_bundle.NpcRes))?.SetParent(place);
        _effects.Add(MiscHelper.PlayParticleSfxBack(
            place, ResDefine.SfxWorld.EffCampbox, true, position: new Vector2(0, 130)));
    }

    private void ShowGifts()
    {
        var hasGems = _bundle.GemReward > 0;
        // The list alternates thing and count, so its length must be even. With gems, [7, 2, 9, 1]
        // fills cells 0 and 1, leaves cell 2 as it is and puts the gems in cell 3. Pairs beyond
        // the free cells are not shown.
        foreach (var (index, gift) in (_bundle.RewardsList ?? []).Chunk(2).Take(hasGems ? Cells - 1 : Cells).Index())
            ShowCell(index, gift[1]).ShowThing(Icon, gift[0]);
        if (hasGems)
            ShowCell(Cells - 1, _bundle.GemReward).SetSprite(Icon, WorldHelper.GetGemIconUri(_bundle.GemReward));
    }

    private SceneObject ShowCell(int index, int count)
    {
        var cell = FindChild($"Dialog/Content/Reward/Item{index + 1}")!;
        var icon = cell.Find(Icon)!;
        cell.SetActive(true);
        UIHelper.SetActive(cell, "GoWhere", _bundle.EventGiftCount > 0);
        // Gifts for the event's island must come first in the list: a count of 2 marks cells 0 and
        // 1 for it and the others for home. A count of 0 hides the label.
        cell.SetText("GoWhere", Lang.Get(index < _bundle.EventGiftCount ? TextId.EventIsland : TextId.HomeIsland));
        icon.SetText("CountText", RewardCell.FormatCount(count));
        _effects.Add(MiscHelper.PlayParticleSfxBack(icon, ResDefine.SfxHome.EffDailychargeItem, true));
        return cell;
    }

    private void ShowPrices()
    {
        this.SetText(PriceButton + "/DiscountPrice", Price);
        this.SetText(PriceButton + "/OriginPrice", PlayerManager.IAPSys.GetProductLocalPrice(_bundle.OriginID));
    }

    private void ShowCountdown() => this.SetCountdown(Talk + "Time/Countdown", _remainTime);

    private void OnBuyClick()
    {
        // One order at a time: further clicks are dropped until OnPurchase clears the flag.
        if (_isBuying)
            return;
        _isBuying = true;
        Analyzer.DlgChargeBundle.ClickCharge(_bundle.ID, Price, _remainTime);
        PlayerManager.IAPSys.BuyProduct(_bundle.ChargeID);
    }

    private void OnPurchase(IAPPurchasesEvent purchase)
    {
        _isBuying = false;
        if (!purchase.Success)
            return;
        // Only the flight is played; nothing is added to the balance here.
        if (_bundle.GemReward > 0)
            CurrencyHelper.PlayFlyAnimation(CurrencyType.Gem, _bundle.GemReward, DialogTrans.Position.AsVector2());
        AudioManager.PlaySound(Configure.Audio.BuySuccessUri);
        // Not through OnBack, which would report the sale as a click on close.
        UIQueueHelper.Close(this);
    }
}
