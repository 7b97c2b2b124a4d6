/*
 * Gives shop tests their shared steps: setting a balance, opening and closing the shop, tapping,
 * and reading prices and belongings. The helpers work on the game's static managers, so a balance
 * set by Have is the one the shop charges.
 */
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Shop;

namespace Tolvan.Play.Tests.Shop;

/// <summary>A lawn, and the ways of a customer.</summary>
public abstract class ShopTest : LawnTest
{
    protected const string Yes = "MessageBoxUI/Dialog/Button/Button1";

    protected static ShopSystem Shop => PlayerManager.ShopSys;

    protected static int Coins => PlayerManager.GetCurrency(CurrencyType.Coin);

    protected static int Gems => PlayerManager.GetCurrency(CurrencyType.Gem);

    protected static void Have(CurrencyType type, int amount)
    {
        // Empties the balance first, then makes room, then adds. The limit is only ever raised:
        // for 100 coins a limit of 50 becomes 100, while one of 500 stays.
        PlayerManager.CostCurrency(type, PlayerManager.GetCurrency(type));
        PlayerManager.SetCurrencyLimit(type, Math.Max(amount, PlayerManager.GetCurrencyLimit(type)));
        PlayerManager.AddCurrency(CurrencySourceType.Element, type, amount);
    }

    protected static string Card(int line) => $"ShopItem_{line}/Content";

    protected static string PriceOn(int line) => Widgets.Text(Card(line) + "/BottomPanel/CostButton/Text");

    /// <summary>
    /// An id that the census doesn't list counts as zero.
    /// </summary>
    protected static int Owned(int id) => Stage.Census(HomeManager.GetWorldInfo()).GetValueOrDefault(id);

    /// <summary>
    /// Targets 11, 12 and 13 stand for tabs 1, 2 and 3. It doesn't wait for the window to settle.
    /// </summary>
    protected void Open(int tab) => Assert.True(MissionGuideHelper.JumpToTarget(10 + tab, "mission"));

    protected void Close() => Tap("ShopUI/Content/TitlePanel/CloseButton");

    protected void Tap(string widget)
    {
        Player.Tap(widget);
        Player.Wait(0.5f);
    }
}
