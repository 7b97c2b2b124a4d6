/*
 * Checks that a level's starting view lets a player touch its tiles. Both tests open levels
 * through the stage, let a second pass, and ask HiddenTiles which tiles holding data are out of
 * reach; an empty list means a good view. One test goes through all levels at three window sizes,
 * the other spoils the view and expects a resize to mend it.
 */
using OrvoGame.Config;
using OrvoGame.World;

namespace Tolvan.Play.Tests;

public sealed class FirstViewTests : PlayTest
{
    [Theory]
    [InlineData(720, 1280)]
    [InlineData(960, 1280)]
    [InlineData(1920, 1080)]
    public void EveryTileOfALevelCanBeTouchedWithoutMovingTheView(int width, int height)
    {
        Player.Resize(width, height);
        Player.Step();
        var hidden = new List<string>();
        foreach (var level in ConfigManager.Level.GetKeyList())
        {
            Stage.Level(Player, level);
            Player.Wait(1);
            hidden.AddRange(HiddenTiles().Select(tile => $"{tile} of level {level}"));
        }

        Assert.Empty(hidden);
    }

    [Fact]
    public void AWidenedWindowShowsAllOfALevelAgain()
    {
        Stage.Level(Player, 10);
        Player.Wait(1);
        // Without this drag the last assertion would hold even if a resize did nothing, so the
        // next line proves that tiles are really out of reach.
        Player.Drag(Hands.ScreenMiddle, Hands.ScreenMiddle + new Vector2(300, 400), 10);
        Assert.NotEmpty(HiddenTiles());

        Player.Resize(1920, 1080);
        Player.Step();
        Assert.Empty(HiddenTiles());
    }

    private static List<Vector2Int> HiddenTiles()
    {
        var hidden = new List<Vector2Int>();
        foreach (var tile in Stage.World.Tiles)
            if (Stage.World.HasData(tile) && !IsInReach(TestPlayer.PlaceOf(tile)))
                hidden.Add(tile);
        return hidden;
    }

    private static bool IsInReach(Vector2 place)
    {
        var map = WorldManager.GetMap().GetTransform();
        // Distance from the middle over half the size gives 0 in the middle and 1 at the edge. At
        // 720 wide, x = 670 gives 310 / 360 = 0.86 and is out. The topmost hit must also belong to
        // the map, so a tile under a window counts as hidden.
        return Vector2.Abs(place - Hands.ScreenMiddle) / Hands.ScreenMiddle is { X: < 0.85f, Y: < 0.85f }
            && Host.Input.Hit(place) is { } hit && (hit == map || hit.IsBelow(map));
    }
}
