/*
 * Checks how blessing heals dead land: what is lost, saved, shown and woken on the way. The
 * constructor clears the fog of the first areas in the camp's record, so each test starts with
 * dead tiles in reach. Most tests note what the land still needs, send blessing through Bless or
 * directly, and compare after the lights have landed. Anything read before that moment may miss
 * blessing that is still flying.
 */
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Unlock;

namespace Tolvan.Play.Tests;

public class HealingTests : PlayTest
{
    private const int Petal = 8001101;
    private const int Seed = 1001101;
    private const int Sprout = 1001201;

    /// <summary>The first two areas are open, and mostly dead.</summary>
    public HealingTests()
    {
        Stage.Rebuild(info =>
        {
            // The fog is removed in the record while the world is rebuilt, so no opening has to be
            // played and waited for.
            foreach (var tile in info.MapData!.Tiles)
                if (info.FogInfo.FogValueList.At(tile) <= 2)
                    info.FogInfo.ClearFogValue(tile);
        });
        Player.Step(2);
    }

    private static UnlockSystem Land => Stage.World.UnlockSys;

    /// <summary>
    /// Healed tiles leave the dead list and add nothing, so this falls by exactly the amount the
    /// land takes in.
    /// </summary>
    private static int Missing => Land.GetAllDeadList().Sum(Land.GetNeedBlessing);

    /// <summary>
    /// Counts the objects on the blessing layer; zero is taken to mean that everything has landed.
    /// </summary>
    private static int Lights => Stage.World.GetMapLayer(WorldLayerType.Blessing).ChildCount;

    [Theory]
    [InlineData(1)]
    [InlineData(8)]
    [InlineData(17)]
    public void NoBlessingIsLostWhileThereIsDeadLand(int value)
    {
        var left = Missing - value;
        // The land must need more than is sent, or the surplus would upset the sum: 100 missing
        // and 17 sent must leave 83.
        Assert.True(left > 0);

        Bless(value);

        Assert.Equal(left, Missing);
        Player.Restart();
        Assert.Equal(left, Missing);
    }

    [Fact]
    public void ALightForShowFliesToItsPlaceAndIsGone()
    {
        var layer = Stage.World.GetMapLayer(WorldLayerType.ElementFront);
        var (count, arrivals, end) = (layer.ChildCount, 0, new Vector2(2, 3));
        WorldHelper.PlayDeliverBlessingFlyAnimation(Vector2.Zero, end, 0.5f, 0.4f, () => arrivals++);
        Player.Wait(0.1f);
        // The count taken before the flight is the index of the first object added after it: with
        // 3 children before, the light is child 3.
        var light = layer.Child(count);
        Player.WaitUntil(() => arrivals > 0);
        Assert.Equal(end, light.LocalPosition.AsVector2());
        Player.Wait(1);
        Assert.Equal((1, false), (arrivals, light.Exists()));
    }

    [Fact]
    public void BlessingInTheAirArrivesOnceWheneverTheGameIsLeft()
    {
        var left = Missing - 17;
        Land.DeliverBlessing(Stage.World.BeginPos, Stage.World.GetTileWorldPosWithIndex(Stage.World.BeginPos), 17);

        Player.Restart();
        // Stays grow from 0.3 to 0.6 to 0.9 seconds and so on. Should a flight start over after
        // each rebuild, a fixed short stay might never let it land and the loop would not end.
        for (var stays = 1; Lights > 0; stays++)
        {
            Player.Wait(0.3f * stays);
            Stage.Rebuild(static _ => { });
        }

        Assert.Equal(left, Missing);
        // Another restart and a wait show that no landed blessing is delivered a second time.
        Player.Restart();
        Player.Wait(3);
        Assert.Equal(left, Missing);
    }

    [Fact]
    public void PlentyHealsAllOpenLandAndWakesWhatSleepsOnIt()
    {
        // Copied because healing changes the dead list, and the tiles are needed afterwards.
        var dead = Land.GetAllDeadList().ToList();
        Assert.Contains(Stage.Things, thing => !thing.IsUnlocked);

        Bless(1000);

        Assert.Empty(Land.GetAllDeadList());
        Assert.Equal(dead.Count, Land.GetUnlockCount());
        Assert.Equal(dead.Count, Stage.World.GetPoint());
        Assert.All(Stage.Things, thing => Assert.True(thing.IsUnlocked));
        Assert.All(dead, tile => Assert.Equal(
            Color.White, Stage.World.GetStoneLayer().GetStone(tile)!.GetComponent<SpriteRenderer>()!.Color));
    }

    [Fact]
    public void AMergeHealsTheDeadTileUnderOneOfItsThings()
    {
        Stage.Rebuild(info => Array.Clear(info.ElementInfo.ElementInfoList!));
        var free = Stage.AwakeTiles.Where(Stage.Elements.IsEmptyPosition).ToList();
        var step = new Vector2Int(0, 1);
        var dead = Land.GetAllDeadList().First(tile => free.Contains(tile + step));
        // A distance above 1 rules out the target and its four direct neighbours, so the third
        // seed starts apart: an offset of (1, 1) is about 1.41 away and passes, (3, 0) does not.
        var third = free.First(tile => Vector2.Distance(tile, dead + step) is > 1 and < 3);
        Stage.Put(Seed, dead, dead + step, third);

        Player.Drag(third, dead + step);
        Player.Wait(0.5f);

        Assert.True(Land.IsAwakePosition(dead));
        Assert.Equal(Sprout, Stage.IdAt(dead + step));
    }

    [Fact]
    public void ATapOnDeadLandShowsWhatItNeedsForAWhile()
    {
        // With all things gone, the tap reaches the land itself.
        Stage.Rebuild(info => Array.Clear(info.ElementInfo.ElementInfoList!));
        Player.Tap(Land.GetAllDeadList().MaxBy(static tile => tile.Y));
        Assert.True(Widgets.IsShown("WorldDeadTipsUI"));

        Player.Wait(2.5f);

        Assert.False(Widgets.IsShown("WorldDeadTipsUI"));
    }

    [Fact]
    public void WhatIsHalfAwakeTellsWhatItNeedsWhereverItIsTapped()
    {
        // Tiles without a thing yield null, which never equals the size and is skipped.
        var house = Land.GetAllDeadList().Select(Stage.World.GetElementLayer().GetMainElement)
            .First(static thing => thing?.Location.Size == new Vector2Int(2, 2))!;
        var tile = house.Location.Position;
        // Wakes one of the four tiles; the house stays asleep, and a tap on just this awake tile
        // must still show the tips.
        Land.UnlockPosition(tile);
        Assert.False(house.IsUnlocked);
        Player.Wait(1);
        Player.Tap(tile);
        Assert.True(Widgets.IsShown("WorldDeadTipsUI"));
    }

    [Fact]
    public void SuperDeadLandSwallowsBlessingAndTheLastTileHealedIsCelebrated()
    {
        var map = Stage.World.GetMapData();
        var deep = Stage.World.BeginPos;
        byte[] superDead = [255, 255, 255, 1, (byte)UnlockState.SuperDead, .. new byte[8]];
        map.PropertyData[deep.X, deep.Y] = new MapPropertyMetaData(deep.X, deep.Y, new(superDead));
        Stage.Rebuild(info =>
        {
            // The altered map has to be set before the unlocking, which leaves the one super dead
            // tile as the last.
            info.UnlockSysInfo.SetMapData(map);
            foreach (var tile in map.Tiles)
            {
                info.FogInfo.ClearFogValue(tile);
                if (tile != deep)
                    info.UnlockSysInfo.Unlock(tile);
            }
        });

        Bless(100);

        Assert.Equal([deep], Land.GetAllDeadList());
        Assert.True(Widgets.IsShown("WorldSuperDeadTipsUI"));
        // Blessing leaves the tile dead and nothing is celebrated yet; that comes only after Petal
        // is placed and the drag is made.
        Assert.False(IsCelebrated());
        Stage.Put(Petal, deep);
        Player.Drag(new Vector2Int(7, 27), new Vector2Int(8, 27));
        Player.WaitUntil(IsCelebrated, 2);
        Assert.True(Land.IsAwakePosition(deep));

        static bool IsCelebrated() => Widgets.Shown().Any(item => item.Get<Label>()?.Text == Lang.Get(333));
    }

    [Fact]
    public void LandThatCostsLessNowDoesSoInAnOldCampAndWhatHasEnoughWakesWithTheNextDrop()
    {
        var map = Stage.World.GetMapData();
        var tile = Land.GetAllDeadList()[0];
        byte[] dear = [255, 255, 255, 1, (byte)UnlockState.Dead, 100, .. new byte[7]];
        map.PropertyData[tile.X, tile.Y] = new MapPropertyMetaData(tile.X, tile.Y, new(dear));
        Stage.Rebuild(info =>
        {
            info.UnlockSysInfo.SetMapData(map);
            info.UnlockSysInfo.AddCurrentBlessing(tile, 50);
        });
        // Although 50 was added in advance, the tile asks for exactly 1, and that single drop
        // wakes it.
        Assert.Equal(1, Land.GetNeedBlessing(tile));

        Land.AppendBlessingInPosition(tile, 1);

        Assert.True(Land.IsAwakePosition(tile));
    }

    private void Bless(int value)
    {
        var tile = Stage.World.BeginPos;
        Land.DeliverBlessing(tile, MatrixUtil.TileIndexToWorldPos(tile), value);
        // Were nothing in the air, the wait below would end at once and the caller would check too
        // early.
        Assert.NotEqual(0, Lights);
        Player.WaitUntil(() => Lights == 0, 60);
        Player.Wait(0.5f);
    }
}
