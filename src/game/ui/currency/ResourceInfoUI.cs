/*
 * Fills a dialog for one currency, given as the first parameter, with its texts, its store bar and
 * a way to the shop. Opening picks the texts by type, shows amount and limit, and binds the
 * buttons. The tag chosen there goes into each analytics call and on to the shop, so it has to be
 * set before the amount is shown or a button is tapped.
 */
using OrvoFramework.Game;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Shop;
using OrvoGame.UI.Shop;

namespace OrvoGame.UI;

/// <summary>Explains wood or coins: how full the stores are, where more comes from, and what it is for.</summary>
public sealed class ResourceInfoUI() : DialogUI(UIDepthMode.Top, 10)
{
    private const string Bar = "Dialog/SaveScrollbar";

    private string _tag = "";

    public override void OnBack()
    {
        Analyzer.DlgResource.ClickClose(_tag);
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        // Any type but wood gets the coin texts; CurrencyUI passes only these two.
        var type = (CurrencyType)paramsList[0]!;
        (_tag, var title, var source, var use, var fill) = type == CurrencyType.Wood
            ? ("wood", TextId.Wood, TextId.WoodSources, TextId.WoodUses, Configure.Common.MainBar1U2)
            : ("coin", TextId.Coins, TextId.CoinSources, TextId.CoinUses, Configure.Common.MainBar1U1);
        this.SetText("Dialog/Title/TitleText", Lang.Get(title));
        this.SetText("Dialog/HowToGetBg/HowToGetInfo", Lang.Get(source));
        this.SetText("Dialog/WhereToSpend/WhereToSpendnfo", Lang.Get(use));
        this.SetSprite(Bar + "/Sliding Area/Handle", fill);
        this.SetSprite(Bar + "/SandImage", MiscHelper.GetCurrencyUri(type));
        ShowAmount(PlayerManager.GetCurrency(type), PlayerManager.GetCurrencyLimit(type));
        SetActive("Dialog/ShopButton", InstructionDataManager.Instance.IsShopShow() && WorldHelper.IsCampWorld());
        this.AddButton("Dialog/ShopButton", OnShopClick);
        this.AddButton("Dialog/CloseButton", OnBack);
    }

    private void ShowAmount(int amount, int limit)
    {
        this.SetText(Bar + "/Save", $"{MiscHelper.FormatNumber(amount)}/{MiscHelper.FormatNumber(limit)}");
        // The cast keeps the fraction: 30 of 120 gives 0.25, where whole numbers would give 0.
        GetComponent<ScrollBar>(Bar)!.HandleSize = (float)amount / limit;
        Analyzer.DlgResource.ShowFrom(_tag, WorldHelper.IsCampWorld() ? "camp" : $"{LevelManager.GetCurrentLevelId()}");
        Analyzer.DlgResource.Show(_tag, amount, limit);
    }

    /// <summary>
    /// This window closes and the tab is set before the shop opens, so the build tab is already
    /// chosen by then.
    /// </summary>
    private void OnShopClick()
    {
        Analyzer.DlgResource.ClickShop(_tag);
        UIQueueHelper.Close(this);
        PlayerManager.ShopSys.SetShopIndex(ShopSystem.BuildTab);
        UIManager.OpenUI<ShopUI>(_tag);
    }
}
