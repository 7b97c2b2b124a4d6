/*
 * Checks the worlds that the developer tools set up for trying things out. One test spoils such a
 * world and proves that the camp and its save know nothing of it. The others enter a ground
 * directly and compare what lies there with the config tables and enums, so a new row or value
 * without a place fails.
 */
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.Fog;
using OrvoGame.World.Stone;
using OrvoGame.World.Unlock;

namespace Tolvan.Play.Tests;

public sealed class PracticeGroundTests : CheatTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatIsDoneThereNeverHappened(bool isPulledOut)
    {
        Stage.Put(Seed, Stage.Lawn(Player));
        // Taken after the seed is put down, so that the camp has something of its own to lose.
        var (owned, known) = (Stage.Owned(), Almanac());
        Panel.Use("All things");
        Panel.Use("Stars and power +10");
        Panel.Use("All currencies +10000");
        Panel.Use("Remove all elements");
        Player.Wait(30);
        // Without a real change on the ground, finding the camp unchanged below would prove
        // nothing.
        Assert.NotEqual(owned, Stage.Owned());
        // There are two ways out: a restart in the middle of it, or the back button and the wait
        // for the camp.
        if (isPulledOut)
            Player.Restart();
        else
        {
            Player.Tap("NavigationUI/NavBack");
            Player.WaitUntil(static () => WorldHelper.IsCampWorld() && !Widgets.IsShown("LoaderUI"));
        }

        Assert.Equal((owned, known), (Stage.Owned(), Almanac()));
        // Saving must work again after the visit, so a seed planted now has to outlast a restart.
        Stage.Put(Seed, Stage.Lawn(Player));
        owned = Stage.Owned();
        Player.Restart();
        Assert.Equal(owned, Stage.Owned());
    }

    [Fact]
    public void TheTablesFillThem()
    {
        PracticeGround.Enter(PracticeGround.Things);
        // Except leaves the chain members that lie nowhere; further things on the ground do no
        // harm.
        Assert.Empty(PracticeGround.Chains().SelectMany(static chain => chain)
            .Except(Stage.Things.Select(static thing => thing.ElementID)));
        // The third and fourth of the seed's chain, 1001301 and 1001401, must be neighbours, the
        // later one tile to the right. Single also demands that the third lies there only once.
        var tiles = Stage.TilesOf(Seed + 300);
        Assert.Contains(Stage.TilesOf(Seed + 200).Single() + new Vector2Int(1, 0), tiles);

        PracticeGround.Enter(PracticeGround.Glims);
        // Npcs without a BookID are left out. Both sides are sorted lists, so one that comes twice
        // fails as well.
        Assert.Equal(
            ConfigManager.Npc.GetLineList().Values.Where(static npc => npc.BookID > 0).Select(static npc => npc.ID).Order(),
            Stage.Workers.Select(static worker => worker.NpcID).Order());
    }

    [Fact]
    public void EveryKindOfLandAndMistIsThere()
    {
        PracticeGround.Enter(PracticeGround.Land);
        var map = Stage.World.GetMapData();
        var tiles = map.PropertyData.Cast<MapPropertyMetaData>().ToList();
        // The first StoneKind is skipped; each other kind must occur in each UnlockState. The
        // pairs are built in sorted order, to match the sorted tiles.
        Assert.Equal(
            Enum.GetValues<StoneKind>().Skip(1).SelectMany(static kind => Enum.GetValues<UnlockState>()
                .Select(state => (kind, state))),
            tiles.Select(static tile => (tile.StoneKind, tile.UnlockState)).Distinct().Order());
        Assert.Equal(
            Enum.GetValues<FogChunkType>(), map.FogData.Values.Select(static area => area.ChunkType).Distinct().Order());
    }

    [Fact]
    public void GrumblesComeOutOfTheirDens()
    {
        PracticeGround.Enter(PracticeGround.Fight);
        Player.WaitUntil(static () => Stage.Workers.Exists(static worker => worker.IsEnemy));
    }

    private static string Almanac() => string.Join(' ', HomeManager.GetChainInfo().UnlockList);
}
