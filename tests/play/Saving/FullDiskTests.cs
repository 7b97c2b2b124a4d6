/*
 * Blocks the path of the archive's draft with a directory, so that the save after a purchase
 * fails. The player must be told while the file keeps its old gem count, and a later save must
 * make up for it once the directory is gone.
 */
using OrvoGame;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace Tolvan.Play.Tests;

public sealed class FullDiskTests : PlayTest
{
    [Fact]
    public void ThePlayerIsToldOfASaveThatFailsAndItIsMadeUpForOnceThereIsRoom()
    {
        Player.LookAway();
        var gems = SavedGems();
        var obstacle = Directory.CreateDirectory(AtomicFile.DraftOf(Configure.ArchiveFilePath));
        Player.ExpectError(obstacle.Name);
        Player.ExpectError("Archive - Save Error");

        PlayerManager.AddCurrency(CurrencySourceType.IAP, CurrencyType.Gem, 5);
        Player.WaitUntil(static () => Widgets.Shown().Any(static item => item.Get<Label>()?.Text == Lang.Get(43391)));
        Assert.Equal(gems, SavedGems());

        obstacle.Delete();
        // No second purchase is made: the wait past MinArchiveTime alone must bring the five gems
        // into the file.
        Player.Wait(Configure.MinArchiveTime + 1);
        Assert.Equal(gems + 5, SavedGems());
    }

    private static int SavedGems() => SaveFile.Read(Configure.ArchiveFilePath)!.Currency.GetValue(CurrencyType.Gem);
}
