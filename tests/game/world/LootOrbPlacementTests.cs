/*
 * Checks where loot orbs come to rest: outside the ship's rectangle, apart from each other, and
 * near the map. Positions are given relative to the ship, so the tests hold wherever it is
 * configured.
 */
using OrvoGame.Helper;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Tests;

public sealed class LootOrbPlacementTests
{
    [Theory]
    [InlineData(3, 1, 4, 1)]
    [InlineData(-3, 1, -4, 1)]
    [InlineData(1, 2, 1, 3.5f)]
    [InlineData(0, 0, 0, -3.5f)]
    [InlineData(4.5f, 0, 4.5f, 0)]
    public void AnOrbLeavesTheShipByItsNearerSide(float x, float y, float endX, float endY)
    {
        // The rectangle reaches 4 sideways and 3.5 up and down. From (1, 2) the top is 1.5 away
        // and the side 3, so the orb leaves upwards; (4.5, 0) is already outside and stays.
        var ship = Configure.Home.DailyTaskWorldPos.AsVector2();
        Assert.Equal(ship + new Vector2(endX, endY), LootOrbPlacement.AvoidDailyTaskPos(ship + new Vector2(x, y)));
    }

    [Fact]
    public void OrbsThatComeOverTheShipDontEndOnOneSpot()
    {
        // Inside the rectangle, so both orbs get pushed out.
        var middle = Configure.Home.DailyTaskWorldPos.AsVector2() - new Vector2(2, 0);
        var first = new LootOrbInfo();
        first.SetPosition(LootOrbPlacement.AvoidDailyTaskPos(LootOrbPlacement.FindRoom(middle, [])));

        var second = LootOrbPlacement.AvoidDailyTaskPos(LootOrbPlacement.FindRoom(
            middle, [LootOrbPlacement.Around(first.Position)]));

        Assert.True(Vector2.Distance(first.Position, second) > 0.6f);
    }

    [Fact]
    public void AnOrbStopsTwoTilesBeyondTheMap()
    {
        // On a map of 10 by 20, tile (40, -9) is pulled back to (12, -2).
        var position = LootOrbPlacement.CheckOrbPosition(MatrixUtil.TileToWorldPos(new Vector2(40, -9)), 10, 20);
        Assert.True(Vector2.Distance(new Vector2(12, -2), MatrixUtil.WorldToTilePos(position)) < 0.001f);
    }
}
