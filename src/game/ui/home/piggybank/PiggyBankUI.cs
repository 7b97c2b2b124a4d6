/*
 * Draws the state of the piggy bank and starts its purchase. OnOpen wires the buttons, draws once
 * through UpdateUI and then redraws on events for the score, the time and the store's start. Each
 * redraw reads the shared PiggyBankSystem afresh; only the running effect is remembered between
 * redraws. The buy button hands over to PiggyBankDataHandler, and the window learns the result
 * from the purchase event.
 */
using OrvoFramework.Game;
using OrvoGame.DataHandler;
using OrvoGame.Home;
using OrvoGame.Home.PiggyBank;
using OrvoGame.Player;
using OrvoGame.Player.IAP;

namespace OrvoGame.UI.Home.PiggyBank;

/// <summary>How full the bank is, and what it costs to open it.</summary>
public sealed class PiggyBankUI() : DialogUI(UIDepthMode.Top, 5)
{
    private const string Content = "Dialog/Content/";
    private const string Panel = Content + "Panel/";

    private readonly PiggyBankSystem _bank = HomeManager.PiggyBankSys;
    private AssetUri? _assetUri;
    private BaseSfx? _baseSfx;

    public override void OnBack()
    {
        Analyzer.DlgPiggyBank.ClickClose();
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton(Content + "BuyButton", PiggyBankDataHandler.Buy);
        this.AddButton("Dialog/HelpButton", static () => UIManager.OpenUI<PiggyBankHelpUI>());
        UpdateUI();
        Listen<PiggyBankScoreChangeEvent>(UpdateUI);
        Listen<PiggyBankTimeChangeEvent>(UpdateUI);
        Listen<IAPInitFinishEvent>(UpdateUI);
        Listen<IAPPurchasesEvent>(OnPurchase);
        Analyzer.DlgPiggyBank.Show(
            _bank.GetBankID(), _bank.GetCurrentStage(), _bank.GetMaxStage(), _bank.GetLocalPrice(),
            _bank.GetCountDown());
    }

    /// <summary>
    /// The effect is played as a loop, so it has to be stopped with the window.
    /// </summary>
    protected override void OnClose() => SfxManager.StopSfx(_baseSfx);

    private void OnPurchase(IAPPurchasesEvent evt)
    {
        // After a failed purchase the window stays open for another try.
        if (evt.Success)
            UIQueueHelper.Close(this);
    }

    private void UpdateUI()
    {
        // The full bank is tested first, so its hint wins when the bank can also be bought.
        this.SetText(Panel + "HintText", Lang.Get(
            _bank.IsScoreMaxed() ? TextId.PiggyBankFull
            : _bank.IsCanBuy() ? TextId.PiggyBankReady
            : TextId.PiggyBankFilling));
        SetActive(Content + "BuyButton", _bank.IsCanBuy());
        SetActive(Content + "DisableButton", !_bank.IsCanBuy());
        SetActive(Content + "CountdownText", _bank.IsScoreMaxed());
        this.SetText(Content + "BuyButton/PriceText", _bank.GetLocalPrice());
        this.SetText(Content + "DisableButton/PriceText", _bank.GetLocalPrice());
        this.SetCountdown(Content + "CountdownText", _bank.GetCountDown());
        this.SetText(Panel + "PigImage/Count/Text", $"{_bank.GetScore()}");
        this.SetSprite(Panel + "PigImage", _bank.GetBigIcon());
        UpdateProgressUI();
        PlayPiggyBoxSfx();
    }

    private void UpdateProgressUI()
    {
        var bar = GetComponent<MaskedProgress>(Panel + "Progress")!;
        bar.Progress = _bank.GetProgress();
        foreach (var (stage, score) in _bank.GetStageScores().Index())
        {
            // A stage for which the bar has no marker is skipped.
            if (bar.Object.Find($"Reward{stage}")?.Rect is not { } marker)
                continue;
            marker.Object.SetText("Text", $"{score}");
            // Puts the marker at its score's share of the bar: 50 of 200 on a bar 400 wide gives X
            // = 100. Y is kept.
            marker.AnchoredPosition = marker.AnchoredPosition with { X = bar.MaxWidth * score / _bank.GetMaxScore() };
        }
    }

    private void PlayPiggyBoxSfx()
    {
        // UpdateUI runs at each change of time, and without this test the loop would start over
        // each time.
        if (_bank.GetPiggySfx() == _assetUri)
            return;
        _assetUri = _bank.GetPiggySfx();
        SfxManager.StopSfx(_baseSfx);
        _baseSfx = SfxManager.PlayParticleSfx(FindChild(Panel + "Light"), _assetUri, isLoop: true);
    }
}
