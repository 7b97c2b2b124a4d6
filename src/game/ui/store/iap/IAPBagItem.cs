/*
 * Forms the common base of the gem store's cards. The constructor fills in what does not change,
 * namely names, pictures, gems and gifts, and starts a looping effect that Dispose ends. The price
 * is left to RefreshItem, which subclasses may extend, so a new card needs that call to show one.
 * A tap on the button reports the click and passes the charge id to IAPSys.
 */
using OrvoFramework.Game;
using OrvoGame.Config.IAP;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.IAP;
using Resource;

namespace OrvoGame.UI.IAP;

/// <summary>A card of the gem store.</summary>
internal abstract class IAPBagItem : GameEntity
{
    private const string Picture = "Bg/Content/GemIcon";
    /// <summary>
    /// How many gift cells a card fills at most; they are numbered from Reward0 to Reward2.
    /// </summary>
    private const int GiftCells = 3;

    private readonly CurrencyItem _gems;
    /// <summary>
    /// Kept only so that Dispose can stop it, as it loops.
    /// </summary>
    private readonly ParticleSfx? _bundleSfx;

    /// <param name="gems">Where its gems fly.</param>
    protected IAPBagItem(SceneObject card, ChargeRewardCfgLine row, CurrencyItem gems)
        : base($"Offer{row.ID}", card)
    {
        (Row, _gems) = (row, gems);
        card.SetText(Picture + "/NameBg/NameText", Lang.Get(row.Name));
        ShowWords(Picture + "/Badge", "Label", row.Label);
        card.SetText("Reward/Gem/Count", MiscHelper.FormatNumber(row.RewardGem));
        card.SetSprite(Picture, WorldHelper.FormatIapUri(row.Icon));
        // Types 2 and 3 have their own floor; the rest share the third.
        card.SetSprite("Bg/Content", row.Type switch
        {
            2 => WorldHelper.FormatFloorUri("ui_main_floor3_1"),
            3 => WorldHelper.FormatFloorUri("ui_main_floor3_2"),
            _ => WorldHelper.FormatFloorUri("ui_main_floor3_3"),
        });
        ShowGifts();
        var picture = FindChild(Picture)!;
        _bundleSfx = SfxManager.PlayParticleSfx(
            picture, ResDefine.SfxHome.EffChargeBundleMask, isLoop: true, picture.Rect!.Bounds.Center);
        FindChild("Button/BuyButton").AddButton(OnBuyClick);
    }

    public ChargeRewardCfgLine Row { get; }

    /// <summary>
    /// Asked for anew on each read, so the balance is the one IAPSys holds at that moment.
    /// </summary>
    protected IAPItemInfo Record => PlayerManager.IAPSys.GetInfo(Row);

    public virtual void RefreshItem() =>
        GetTransform().SetText("Button/BuyButton/Price", PlayerManager.IAPSys.GetProductLocalPrice(Row.ChargeID));

    /// <summary>
    /// The gems start from the named child of this card; a row that gives none plays nothing.
    /// </summary>
    public void PlayGemFlyAni(string fromPath)
    {
        if (Row.RewardGem > 0)
            _gems.PlayFlyAnimation(FindChild(fromPath)!.Position.AsVector2(), Row.RewardGem);
    }

    public override void Tick(float deltaTime)
    {
    }

    public override void Dispose()
    {
        // Stopped before the base class disposes of the entity whose card carries the effect.
        SfxManager.StopSfx(_bundleSfx);
        base.Dispose();
    }

    /// <param name="textId">0 hides the sign.</param>
    protected void ShowWords(string sign, string label, int textId)
    {
        // The label is looked up only for a real id, so 0 never reaches Lang.Get.
        SetActive(sign, textId != 0);
        if (textId != 0)
            FindChild(sign).SetText(label, Lang.Get(textId));
    }

    private void ShowGifts()
    {
        SetActive("Reward/List", Row.RewardList.Length > 0);
        // Of five gifts only the first three are shown. With two, Reward0 and Reward1 are switched
        // on and Reward2 stays as the layout has it.
        foreach (var (index, gift) in Row.RewardList.Take(GiftCells).Index())
        {
            var cell = FindChild($"Reward/List/Reward{index}")!;
            cell.SetActive(true);
            cell.ShowReward(gift.ID, gift.Count);
            ElementDetailHelper.AddClickEvent(cell, gift.ID);
        }
    }

    private void OnBuyClick()
    {
        // A balance of 0 is reported as "none"; other values count as "purchase".
        Analyzer.DlgCharge.ClickItem(Row.ID, Record.Balance != 0 ? "purchase" : "none");
        PlayerManager.IAPSys.BuyProduct(Row.ChargeID);
    }
}
