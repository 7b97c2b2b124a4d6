/*
 * Draws an offer's card and plays its animations, while ShopItem decides which look applies.
 * ShowGoods, ShowStars and ShowSecret each pass the private Show a title, a stage and the parts
 * they need, and then fill in the texts. Show switches off the listed parts that were not named,
 * so a card can go from one look to another without leftovers. The picture is loaded and fitted
 * once, in the constructor.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Shop;
using Resource;

namespace OrvoGame.UI.Shop;

/// <summary>The card of an offer in its three looks: goods, waiting for stars, and secret.</summary>
internal sealed class ShopItemView : WidgetRoot
{
    private const string Cost = "BottomPanel/CostButton";
    /// <summary>
    /// Small pictures grow by a quarter at most, even where the stand has more room.
    /// </summary>
    private const float LargestScale = 1.25f;

    /// <summary>
    /// Every part that some look switches through Show. One missing here would never be switched by
    /// it, and a child such as the level text is seen only if its parent is named too.
    /// </summary>
    private static readonly string[] Parts =
    [
        "ItemContent", "ItemContent/LevelText", "ContentCover", "CountContent", "BottomPanel", Cost, "SoldOut",
        "Secret", "CheckBoxUI", "Locked", "TapToUnlock",
    ];

    private readonly int _id;
    private readonly CurrencyType _currency;
    private readonly SceneObject _stand;
    private readonly Image _picture;

    public ShopItemView(SceneObject root, int id, CurrencyType currency)
    {
        (UITransform, _id, _currency) = (root, id, currency);
        _stand = FindChild("ItemContent/ContentImageBg")!;
        _picture = GetComponent<Image>("ItemContent/ContentImageBg/ContentImage")!;
        // Element pictures are tried first; an id without one is taken for a worker.
        ShowPicture(WorldHelper.GetElementUri(id) ?? WorldHelper.GetNpcIconUri(id)!);
        this.SetSprite(Cost + "/Image", MiscHelper.GetCurrencyUri(currency));
    }

    public void ShowGoods(ShopItemInfo offer, ShopItemStatus status, bool isSecret = false)
    {
        var level = WorldHelper.GetElementOrNpcLevel(_id);
        var isGem = _currency == CurrencyType.Gem;
        // SoldOut takes the place of BottomPanel, which also hides the price button inside it. A
        // null stands for a part left out, as it matches no entry of Parts.
        Show(
            WorldHelper.GetElementOrNpcName(_id), isSecret ? "-secret" : isGem ? "-gem" : "",
            "ItemContent", Cost,
            offer.IsSoldOut ? "SoldOut" : "BottomPanel",
            level > 0 ? "ItemContent/LevelText" : null,
            offer.Balance > 0 ? "CountContent" : null,
            status == ShopItemStatus.Available ? null : "ContentCover");
        // Takes back the tint from ShowStars, since the same card turns into goods once it is
        // unlocked.
        MiscHelper.EnablePure(_picture, false, Color.White);
        this.SetText("ItemContent/LevelText", RewardCell.FormatLevel(level));
        this.SetText("CountContent/Text", Lang.Get(TextId.CountLeft, offer.Balance));
        // An id without an element entry has no description of its own and gets the general text.
        this.SetText("BottomPanel/DescText", Lang.Get(ConfigManager.Element[_id]?.DescribeID ?? TextId.ReadyToWork));
        this.SetText(Cost + "/Text", MiscHelper.FormatNumber(offer.Price));
        this.SetButtonLook(
            Cost, status == ShopItemStatus.Lack ? ButtonLook.TooDear : isGem ? ButtonLook.Purple : ButtonLook.Green);
    }

    public void ShowStars(int stars, int needed)
    {
        var isReady = stars >= needed;
        Show(
            Lang.Get(isReady ? TextId.TapToUnlock : TextId.Locked), "-locked",
            "ItemContent", "Locked", isReady ? "TapToUnlock" : null);
        MiscHelper.EnablePure(_picture, true, new Color(0.37f, 0.34f, 0.54f, 0.6f));
        this.SetText("Locked/Text", Lang.Get(isReady ? TextId.StarsAreEnough : TextId.EarnStars));
        this.SetText("Locked/StarContent/Text", $"{stars}/{needed}");
        this.SetText("TapToUnlock/StarContent/Text", $"{stars}/{needed}");
    }

    public void ShowSecret(ShopLockItemInfo offer)
    {
        Show(
            Lang.Get(offer.IsEarned ? TextId.TapToUnlock : TextId.SecretOffer), "-secret",
            "Secret", "BottomPanel", "CheckBoxUI", offer.IsEarned ? "TapToUnlock" : null);
        // The star count lies inside TapToUnlock, but secret offers are earned by conditions and
        // not by stars. It isn't in Parts, so it is switched off by hand.
        SetActive("TapToUnlock/StarContent", false);
        this.SetText("BottomPanel/DescText", Lang.Get(offer.IsEarned ? TextId.WhatCouldItBe : TextId.BuyOthersFirst));
        // The boxes are numbered from 1: ConditionList[0] sets BoxImage1.
        for (var i = 0; i < offer.ConditionList.Length; i++)
        {
            SetActive($"CheckBoxUI/BoxImage{i + 1}/MarkImage", offer.ConditionList[i]);
            SetActive($"CheckBoxUI/BoxImage{i + 1}/LockImage", !offer.ConditionList[i]);
        }
    }

    public void Appear(float delay) => Pop(0, delay);

    public void PlayBought()
    {
        Pop(0.4f, 0);
        SfxManager.PlayParticleSfx(FindChild("ItemContent"), ResDefine.SfxHome.EffShopBuy);
    }

    public void PlayUnlocked()
    {
        Pop(0, 0);
        AudioManager.PlaySound(Configure.Audio.ShopUnlock);
        SfxManager.PlayParticleSfx(FindChild("ItemContent"), ResDefine.SfxHome.EffUnlockShop);
    }

    public void PlayRefused()
    {
        AudioManager.PlaySound(Configure.Audio.ClickUri);
        MiscHelper.PlayButtonClickActor(FindChild(Cost)!);
    }

    /// <summary>On the foot of the stand and as large as it allows, without the picture's empty rim.</summary>
    private void ShowPicture(AssetUri uri)
    {
        var sprite = _picture.Sprite = AssetManager.CreateAssetSync<Sprite>(uri)!;
        var room = _stand.Rect!.Size;
        var fit = room / sprite.Content.Size;
        // The tighter side decides: a stand of 100 x 100 and visible content of 100 x 200 give 1
        // and 0.5, so the scale is 0.5. Only the content is measured, so the empty rim may reach
        // beyond the stand.
        var scale = Math.Min(Math.Min(fit.X, fit.Y), LargestScale);
        _picture.Rect.Size = sprite.Size * scale;
        // Lowers the picture until its content, not its rim, meets the foot. With a sprite 240
        // high, content starting at 20, scale 0.5 and a stand of 100: (120 - 20) * 0.5 - 50 = 0.
        // The picture's lower edge is then at -60 and the content's at -50, the foot of the stand.
        _picture.Rect.AnchoredPosition =
            new Vector2(0, (sprite.Size.Y / 2 - sprite.Content.Y) * scale - room.Y / 2);
    }

    private void Pop(float fromScale, float delay)
    {
        // An earlier animation is stopped first, or two would drive the same stand at once.
        Tween.StopAll(_stand);
        _stand.PopIn(fromScale, 0.28f, delay);
    }

    private void Show(string title, string stage, params ReadOnlySpan<string?> shown)
    {
        this.SetText("NameText", title);
        this.SetSprite("Stage", WorldHelper.FormatMainUri("shop-stage" + stage));
        foreach (var part in Parts)
            SetActive(part, shown.Contains(part));
    }
}
