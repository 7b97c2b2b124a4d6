/*
 * Checks that the camp survives restarts, a damaged archive and gifts that arrive while it isn't
 * shown, and that pausing and saving happen just when they should. Things gives a snapshot of the
 * camp that can be compared across restarts.
 */
using OrvoGame;
using OrvoGame.Data.Behavior;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.World.LootOrb;

namespace Tolvan.Play.Tests;

public sealed class SaveTests : PlayTest
{
    private const int Petal = 1001101;

    [Fact]
    public void TheCampIsTheSameAfterARestartAndAfterADamagedSave()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(Petal, at, at + new Vector2Int(1, 0), at + new Vector2Int(-2, 0));
        Player.Drag(at + new Vector2Int(-2, 0), at);
        Player.Wait(1);
        var things = Things();

        Player.Restart();
        Assert.Equal(things, Things());

        Player.Quit();
        // Cuts off the last byte, after quitting, so that the running game can't write over the
        // damage. The expected errors must be announced before the start that logs them.
        File.WriteAllBytes(Configure.ArchiveFilePath, File.ReadAllBytes(Configure.ArchiveFilePath)[..^1]);
        Player.ExpectError("error archive file length");
        Player.ExpectError("Archive - arc.ob Load Error");
        Player.Start();
        Assert.Equal(things, Things());
        // The statistics must survive as well: one merge of petals, and one arrival of what came
        // out of it.
        Assert.Equal(1, BehaviorDataManager.Instance.GetItemMergeTime(Petal));
        Assert.Equal(1, BehaviorDataManager.Instance.GetPushTime(Stage.IdAt(at)));
    }

    [Fact]
    public void AGiftReachesTheCampWhetherItIsShownOrNot()
    {
        Stage.Lawn(Player);

        HomeManager.PushOrb(Petal, 2, 0, LootOrbQuality.Normal, false);
        // Inside Rebuild the camp is off the screen, so this orb takes the other path.
        Stage.Rebuild(static _ => HomeManager.PushOrb(Petal, 3, 0, LootOrbQuality.Level1, true));
        Player.Restart();

        var orbs = Stage.World.GetLootOrbLayer().GetLootOrbList();
        Assert.Equal([2, 3], orbs.Select(static orb => orb.Info.ItemList.Count));
    }

    [Fact]
    public void TheCampStandsStillBehindADialogAndWhileItIsHeld()
    {
        Player.Type(Key.Escape);
        Assert.True(Stage.World.IsPause());
        Player.Tap("QuitUI/Dialog/CloseButton");
        Assert.False(Stage.World.IsPause());

        Player.Wait(1);
        Player.Type(Key.Escape);
        // A hold of its own, next to the dialog's: closing the dialog must not lift it.
        PlayerManager.PauseSys.PauseWorld(true);
        Player.Tap("QuitUI/Dialog/CloseButton");
        Assert.True(Stage.World.IsPause());
        PlayerManager.PauseSys.PauseWorld(false);
        Assert.False(Stage.World.IsPause());
    }

    [Fact]
    public void ALevelInWhichNothingHappensIsNotSavedAgain()
    {
        Stage.Level(Player, 1);
        Player.Wait(2 * Configure.MinArchiveTime);
        // The time of writing also gives away a save with the same content, which comparing bytes
        // would miss.
        var written = File.GetLastWriteTimeUtc(Configure.ArchiveFilePath);
        Player.Wait(2 * Configure.MinArchiveTime);
        Assert.Equal(written, File.GetLastWriteTimeUtc(Configure.ArchiveFilePath));
    }

    /// <summary>
    /// Sorted by tile, since loading need not keep the order of the list.
    /// </summary>
    private static List<(Vector2Int, int)> Things() =>
    [
        .. Stage.Things.Select(static thing => (Tile: thing.Location.Position, thing.ElementID))
            .OrderBy(static thing => (thing.Tile.X, thing.Tile.Y)),
    ];
}
