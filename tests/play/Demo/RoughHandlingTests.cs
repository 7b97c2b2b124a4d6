/*
 * Plays a demo by hand and does what a game doesn't expect: it pauses in mid-press, resizes in
 * mid-drag and restarts while things still move, and a last test measures what a quiet frame
 * allocates. xUnit makes a new instance for each test, so each has its own player, already stepped
 * two frames by the constructor. Host is static, so the tests reach the scene, camera and input
 * directly as well as through the player.
 */
using Tolvan.Demo;

namespace Tolvan.Play.Tests;

/// <summary>What players do to a game that the game didn't ask for.</summary>
public class RoughHandlingTests
{
    private static readonly Vector2Int Home = new(18, 25);

    private readonly DemoPlayer _player = new(isDevelopment: false);

    public RoughHandlingTests() => _player.Step(2);

    private Garden Garden => _player.Game.Island.Garden;

    [Fact]
    public void A_press_that_the_system_ends_lets_go_of_everything()
    {
        var thing = Garden.Find(Home)!;
        var finger = DemoPlayer.PlaceOf(Home, 0.3f);
        _player.Press(finger);
        _player.Move(finger, finger + new Vector2(-100, 150), 5);
        Assert.NotEqual(1, thing.Object.LocalScale.X);
        // The finger is still down here and is never released, so the pause alone has to end the
        // carrying and bring the thing back to scale 1 on a tile.
        Host.SetPaused(true);
        _player.Step(3);
        Host.SetPaused(false);
        _player.Step(30);
        Assert.StartsWith("moved", _player.Diary[^3]);
        Assert.Equal((DemoMap.PlaceOn(thing.Tile), Vector3.One), (thing.Object.LocalPosition, thing.Object.LocalScale));

        // A new drag has to pull the map, which it couldn't do if the first press still held the
        // thing.
        var ground = DemoPlayer.WorldAt(new Vector2(300, 300));
        _player.Drag(new Vector2(300, 300), new Vector2(300, 500), 10);
        Assert.True(Vector2.Distance(ground, DemoPlayer.WorldAt(new Vector2(300, 500))) < 0.5f);
    }

    [Fact]
    public void A_window_resized_in_the_middle_of_a_drag_keeps_the_thing_under_the_finger()
    {
        var thing = Garden.Find(Home)!;
        var finger = DemoPlayer.PlaceOf(Home, 0.3f);
        _player.Press(finger);
        _player.Move(finger, finger + new Vector2(0, -100), 5);
        _player.Resize(1080, 1440);
        _player.Step();
        var target = new Vector2(500, 400);
        _player.Move(finger, target, 5);
        // Read after the resized view has followed the finger and before the release, which is
        // what puts the thing down.
        var tile = _player.Game.Island.View.TileAt(target);
        _player.Release(target);
        Assert.Same(thing, Garden.Find(tile));
        Assert.Equal(7.2f / 0.7f, Host.Camera!.VisibleSize.X, 0.01f);
        _player.Tap("Hud(Clone)/Words");
        Assert.Contains("open Words", _player.Diary);
    }

    [Fact]
    public void A_restart_while_everything_moves_begins_a_whole_new_game()
    {
        var parts = Count();
        for (var i = 0; i < 3; i++)
        {
            _player.Tap(DemoPlayer.PlaceOf(Home, 0.3f));
            _player.Tap("Hud(Clone)/Words");
            _player.Step(10);
            _player.Press(new Vector2(300, 300));
            OrvoFramework.OrvoManager.Restart();
            _player.Step(2);
            _player.Release(new Vector2(300, 300));
            // Checked in every round, so that even one component left over by a restart shows.
            Assert.Equal(parts, Count());
            Assert.Equal(0, _player.Game.Hud.Coins);
        }

        _player.Tap("Hud(Clone)/Market");
        Assert.Equal("open Market", _player.Diary[^1]);
    }

    [Fact]
    public void The_living_scene_allocates_nothing_in_its_frames()
    {
        _player.Step(400);
        // The smallest of 60 frames counts, so a stray allocation in some of them is forgiven and
        // only one that comes in every frame fails.
        var least = long.MaxValue;
        for (var i = 0; i < 60; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Host.Step(1f / 60);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        Assert.Equal(0, least);
    }

    private static int Count()
    {
        var all = new List<Component>();
        foreach (var top in new[] { "Main", "GameMap", "Canvas" })
            Host.Scene.FindActive(top)!.GetAll(all);
        return all.Count;
    }
}
