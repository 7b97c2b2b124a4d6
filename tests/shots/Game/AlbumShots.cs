/*
 * Pictures the collections a player fills: the book of creatures, the chains, a first find and the
 * piggy bank. Most shots begin with little or nothing collected, then change the game's data
 * directly and picture the same window again. Windows are opened by taps, by UIManager or by the
 * window's own methods, and the waits between let them settle before a Snap.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Chain;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.Home.Book;
using OrvoGame.UI.Home.Chain;
using OrvoGame.UI.Home.PiggyBank;
using OrvoGame.World.Mission;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class AlbumShots : GameShots
{
    private const int MergeGlims = 40502;

    public void BookUI()
    {
        var lawn = Stage.Lawn(Player);
        var book = UIManager.OpenUI<BookUI>();
        Player.Wait(0.3f);
        Snap("empty");
        UIManager.CloseUI(book);

        // Hatched after the empty picture, so that the two show the same book before and after.
        // 1011 comes three times, the others once.
        foreach (var id in new[] { 1011, 1011, 1011, 1012, 1013, 1015, 1021, 1022, 1031, 1071, 1095, 1096, 1100 })
            Stage.Hatch(id, lawn);
        Stage.Put(7001100, lawn, lawn + new Vector2Int(2, 0));
        Stage.Put(7001950, lawn - new Vector2Int(2, 0));
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Coin, 60);
        // This jump opens the book by itself, so the book is closed again below before it is
        // opened from the menu.
        MissionGuideHelper.JumpToAny(new MissionInfo(0, MergeGlims), "mission");
        Player.Wait(0.8f);
        Snap("go");
        UIManager.CloseUI<BookUI>();
        Player.Tap("NavigationUI/Folder/Content/Book");
        Player.Wait(0.5f);
        Snap("full");
        Player.Tap("BookUI/TabList/Viewport/Content/Book7");
        Snap("stars");
        Player.Tap("BookUI/TabList/Viewport/Content/Book9");
        Snap("elders");
        Player.Tap("BookUI/TabList/Viewport/Content/Book1");
        Player.Wheel(Hands.ScreenMiddle, -3);
        Player.Wait(0.6f);
        Snap("scrolled");
        // Found by name among the widgets on show, as several rows may have one. First throws if
        // none is shown, so the scrolling above has to come before it.
        Player.Tap(Widgets.Shown().First(static item => item.Name == "MergeButton"));
        Player.Wait(0.5f);
        Snap("question");
        Player.Tap("MessageBoxUI/Dialog/Button/Button1");
        Player.Wait(1);
    }

    public void ChainUI()
    {
        var sunbells = ConfigManager.ChainDetail[12]!.DetailList!;
        // The third member of chain 12 becomes new, which leaves something to claim when that
        // chain's page opens.
        HomeManager.ChainSys.SetUnlockState(sunbells[2], ChainUnlockState.New);
        Player.Tap("NavigationUI/Folder/Content/Chain");
        Player.Tap("ChainDetailItem0/Content");
        Player.Wait(0.6f);
        Player.Tap("ChainDetailItem1/Content");
        Player.Wait(0.15f);
        Snap("claim");
        Player.Tap("ChainUI/Detail/BackButton");
        Player.Wait(0.5f);
        Snap("garden");
        Player.Tap("ChainKindItem4");
        Player.Wait(0.3f);
        Snap("glims");

        // Every member of every chain is unlocked here, so the pages below show whole families
        // instead of gaps.
        foreach (var id in ConfigManager.ChainDetail.GetLineList().Values.SelectMany(static chain => chain.DetailList!))
            HomeManager.ChainSys.SetUnlockState(id, ChainUnlockState.Unlock);
        // The window is still open from the taps above; without it there would be nothing to turn
        // pages on.
        var window = UIManager.FindUI<ChainUI>()!;
        window.OpenPage(3);
        Player.Wait(0.3f);
        Snap("buildings");
        window.OpenDetail(4, 39, 7);
        Player.Wait(0.3f);
        Snap("family");
        window.OpenDetail(1, 12, 9);
        Player.Wait(0.3f);
    }

    public void FirstFind()
    {
        var lawn = Stage.Lawn(Player);
        Stage.Put(1001501, lawn);
        Player.Tap(lawn);
        Player.Wait(0.3f);
    }

    public void PiggyBankUI()
    {
        UIQueueHelper.Enqueue<PiggyBankUI>();
        Player.Wait(0.6f);
        Snap("empty");
        // Two steps of 100 lead from empty to ready to full, so the bank is full at 200.
        HomeManager.PiggyBankSys.AddScore(100);
        Player.Wait(0.6f);
        Snap("ready");
        HomeManager.PiggyBankSys.AddScore(100);
        Player.Wait(0.6f);
        Snap("full");
        Player.Tap("PiggyBankUI/Dialog/HelpButton");
        Player.Wait(0.3f);
        Snap("help");
        Player.Tap("PiggyBankHelpUI/Dialog/First/Bottom/Right");
        Player.Wait(0.3f);
    }
}
