/*
 * Checks what the game does while HeldSaves blocks the archive and its backup: it tells the
 * player, catches up later, and refuses a purchase. The gems are read back from the archive, not
 * from the running game.
 */
using OrvoFramework.Core.Event;
using OrvoGame;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;

namespace Tolvan.Play.Tests;

public sealed class FullDiskTests : PlayTest
{
    [Fact]
    public void ThePlayerIsToldOfASaveThatFailsAndItIsMadeUpForOnceThereIsRoom()
    {
        // Makes sure that there is an archive, which SavedGems needs.
        Player.LookAway();
        var gems = SavedGems();
        var held = new HeldSaves(Player);

        PlayerManager.AddCurrency(CurrencySourceType.IAP, CurrencyType.Gem, 5);
        Player.WaitUntil(static () => Widgets.Shown().Any(static item => item.Get<Label>()?.Text == Lang.Get(43391)));
        Assert.Equal(gems, SavedGems());

        held.Dispose();
        // Nothing changes in between, so the game must retry by itself.
        Player.Wait(Configure.MinArchiveTime + 1);
        Assert.Equal(gems + 5, SavedGems());
    }

    [Fact]
    public void NothingIsSoldThatCouldNotBeSaved()
    {
        using var held = new HeldSaves(Player);
        IAPPurchasesEvent? result = null;
        EventManager.Register<IAPPurchasesEvent>(heard => result = heard);

        PlayerManager.IAPSys.BuyProduct(8);
        Player.Step();

        Assert.False(result!.Success);
        Assert.False(Widgets.IsShown("PracticeStoreUI"));
    }

    private static int SavedGems() => SaveFile.Read(Configure.ArchiveFilePath)!.Currency.GetValue(CurrencyType.Gem);
}
