/*
 * Offers an area for money and opens it once the purchase is reported. OnBuyClick only starts the
 * purchase; its outcome arrives later as an event in OnPurchase, which leads to UnlockChunk. An
 * area that is already paid for takes the same way straight from OnOpen, so a purchase made before
 * isn't asked for again.
 */
using OrvoFramework.Game;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.IAP;
using OrvoGame.World.Fog;

namespace OrvoGame.UI.World;

/// <summary>Sells an area to a player who has the dragon power for it.</summary>
public sealed class WorldFogPaidUI() : DialogUI(UIDepthMode.Top, 2)
{
    private FogChunk _chunk = null!;
    private Configure.World.PaidFog _offer = null!;

    private int FogValue => _chunk.GetRealFogValue();

    public override void OnBack()
    {
        Analyzer.DlgFog.ClickClose(FogValue);
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _chunk = (FogChunk)paramsList[0]!;
        // An area shown here needs an entry in FogPaidInfo under its real fog value.
        _offer = Configure.World.FogPaidInfo[FogValue];
        var (have, need) = (HomeManager.GetDragonPower(), _offer.DragonPower);
        this.SetText("Dialog/Key/Text", $"{have}/{need}");
        // BackgroundIndex counts from 1, so 1 picks the first poster.
        var poster = Configure.Effect.Home.PaidChunksfx[_offer.BackgroundIndex - 1];
        SfxManager.PlayParticleSfx(FindChild("Dialog/Content"), poster, isLoop: true, new Vector2(0, -50));
        // Either the button or the key is shown, never both: too little power hides the way to
        // buy.
        SetActive("Dialog/UnlockButton", have >= need);
        SetActive("Dialog/Key", have < need);
        ShowPrice();
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/UnlockButton", OnBuyClick);
        Analyzer.DlgFog.ShowFrom(FogValue, "charge");
        Analyzer.DlgFog.ShowCharge(FogValue, have, need);
        Listen<IAPPurchasesEvent>(OnPurchase);
        // The price is written again when the purchase system has started, as it may not have been
        // known at opening.
        Listen<IAPInitFinishEvent>(ShowPrice);
        // Stands last because it closes the window and needs _offer.
        if (HomeManager.IsPaidFogChunk(FogValue))
            UnlockChunk();
    }

    private void ShowPrice() => this.SetText(
        "Dialog/UnlockButton/PriceText", PlayerManager.IAPSys.GetProductLocalPrice(_offer.ChargeID));

    private void OnBuyClick()
    {
        Analyzer.DlgFog.ClickPurchase(FogValue, _offer.Price);
        PlayerManager.IAPSys.BuyProduct(_offer.ChargeID);
    }

    private void OnPurchase(IAPPurchasesEvent purchase)
    {
        // Purchases of other products and failed ones come by the same event and must not open
        // this area.
        if (purchase.Success && purchase.ChargeID == _offer.ChargeID)
            UnlockChunk();
    }

    private void UnlockChunk()
    {
        Analyzer.ActGemCost.PurchaseLand(_offer.Price, FogValue);
        // Goes to the chunk itself, past the bounce that the sign on the map plays.
        _chunk.Unlock(false);
        UIQueueHelper.Close(this);
    }
}
