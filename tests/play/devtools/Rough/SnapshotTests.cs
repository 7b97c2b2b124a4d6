using OrvoGame.Player;
using OrvoGame.Player.Currency;
using Tolvan.Play.Rough;

namespace Tolvan.Play.Tests;

/// <summary>A save is held against the live game: one that lacks something is found out.</summary>
public sealed class SnapshotTests
{
    private const int Log = 2000101;

    [Theory]
    [InlineData("Gem")]
    [InlineData("worker 1011 1 -> 0")]
    [InlineData("thing 2000101 3 -> 0")]
    public void WhatTheSaveLacksIsMissed(string loss)
    {
        using var snapshot = SaveInVain(loss);

        Assert.Contains(loss, Assert.Throws<PlayException>(snapshot.Reload).Message);
    }

    /// <summary>The things are on no tile and in no record then: they fly into their merge.</summary>
    private static Snapshot SaveInVain(string loss)
    {
        using var player = new TestPlayer();
        var (audit, tile) = (new Audit(player), Stage.Lawn(player));
        PlayerManager.ArchiveSys.SaveArchive();
        PlayerManager.ArchiveSys.SetSkipArchive();
        if (loss == "Gem")
        {
            PlayerManager.AddCurrency(CurrencySourceType.IAP, CurrencyType.Gem, 1);
        }
        else if (loss.StartsWith("worker"))
        {
            Stage.Hatch(1011, tile);
        }
        else
        {
            Stage.Put(Log, tile, tile + new Vector2Int(1, 0), tile + new Vector2Int(0, 2));
            player.Drag(tile + new Vector2Int(0, 2), tile);
            Assert.Equal("merge", audit.Witness.Moment);
        }

        return Snapshot.OfSave(player, audit, "in vain");
    }
}
