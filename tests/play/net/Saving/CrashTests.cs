/*
 * Checks how soon a change reaches the archive, by comparing the file with the running game while
 * no one quits. Changes names one action for each kind of change, and the theory runs them all
 * against the same prepared lawn. The file's bytes are compared to see whether it was rewritten
 * with something new, and a census of things to see whether it is up to date.
 */
using OrvoGame;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.LootOrb;

namespace Tolvan.Play.Tests.Saving;

/// <summary>A crash leaves what lies on the disk.</summary>
public sealed class CrashTests : PlayTest
{
    private const int Petal = 1001101;
    /// <summary>
    /// The seconds within which a change must be on the disk.
    /// </summary>
    private const float Promise = 30;

    /// <summary>Then a new camp has got its first chest and order.</summary>
    private const float FirstErrands = 330;

    /// <summary>
    /// Each action gets the tile of the petal that the test has put down; those that don't need a
    /// place ignore it.
    /// </summary>
    private static readonly Dictionary<string, Action<Vector2Int>> Changes = new()
    {
        ["a thing that is gone"] = static at => Stage.Elements.GetMainElement(at)!.PopSelf(),
        ["a new worker"] = static at => Stage.Hatch(1011, at + Vector2Int.One),
        ["a gift"] = static _ => HomeManager.PushOrb(Petal, 1, 0, LootOrbQuality.Normal, false),
        ["light"] = static _ => HomeManager.AddDragonPower(1),
        ["coins"] = static _ => PlayerManager.AddCurrency(CurrencySourceType.Orb, CurrencyType.Coin, 1),
        ["energy"] = static _ => HomeManager.CostUserPower(1),
    };

    public static TheoryData<string> ChangeNames => [.. Changes.Keys];

    [Fact]
    public void MergesOneAfterTheOtherAreSavedInTime()
    {
        var at = Stage.Lawn(Player);
        Player.Wait(Configure.MinArchiveTime);
        for (var merge = 0; merge < 3; merge++)
        {
            Stage.Put(Petal, at, at + new Vector2Int(1, 0), at + new Vector2Int(-2, 0));
            Player.Drag(at + new Vector2Int(-2, 0), at);
            Player.Wait(2);
            var owned = Stage.Census(HomeManager.GetWorldInfo());
            // The merge has already used 2 of the 30 seconds.
            Player.Wait(Promise - 2);
            Assert.Equal(owned, Stage.Census(SaveFile.Read()!.Home.MainWorldInfo));
            // Frees the tile for the next round's three petals.
            Stage.Elements.GetMainElement(at)!.PopSelf();
        }
    }

    [Theory]
    [MemberData(nameof(ChangeNames))]
    public void EveryChangeIsSavedInTimeAndRestIsNot(string change)
    {
        var at = Stage.Lawn(Player);
        Stage.Put(Petal, at);
        Stage.Hatch(1022, at + new Vector2Int(0, 2));
        Player.Wait(FirstErrands);
        var (before, strollers) = (Saved(), Stage.Workers[0].Position);

        // The worker strolls about for five minutes, yet the bytes stay equal: walking alone is no
        // reason to save.
        Player.Wait(300);
        Assert.NotEqual(strollers, Stage.Workers[0].Position);
        Assert.Equal(before, Saved());

        Changes[change](at);
        Player.Wait(Promise);
        Assert.NotEqual(before, Saved());
    }

    [Fact]
    public void WhatWasDoneIsSavedWhenThePlayerTurnsToAnotherWindow()
    {
        Player.Wait(Configure.MinArchiveTime);
        var before = Saved();
        Changes["coins"](default);
        Player.Step();
        Assert.Equal(before, Saved());

        // Letting go of all input stands for the loss of focus, and one frame later the coin is
        // saved.
        Host.Input.ReleaseAll();
        Player.Step();
        Assert.NotEqual(before, Saved());
    }

    private static byte[] Saved() => File.ReadAllBytes(Configure.ArchiveFilePath);
}
