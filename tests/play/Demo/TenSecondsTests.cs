/*
 * Plays one fixed script of 600 frames twice and demands the same digest for each frame, while the
 * steps of the script check what the fingers brought about. Play makes a new player and runs the
 * steps in a fixed order, and they all share it through the field. Later steps build on what
 * earlier ones left behind, such as the moved crystal, the scrolled view and the coins, so moving
 * or lengthening one can upset those after it.
 */
using Tolvan.Demo;

namespace Tolvan.Play.Tests;

public class TenSecondsTests
{
    /// <summary>
    /// Ten seconds at 60 frames a second.
    /// </summary>
    private const int Frames = 600;

    private DemoPlayer _player = null!;

    private DemoGame Game => _player.Game;

    [Fact]
    public void The_player_gets_what_his_fingers_do_and_the_same_every_time()
    {
        var first = Play();
        var second = Play();
        Assert.Equal(Frames, first.Count);
        // Counts the equal frames before the first difference, so a failure names the place: 431
        // means that the first 431 frames agree and the next one doesn't.
        Assert.Equal(Frames, first.Zip(second).TakeWhile(static pair => pair.First == pair.Second).Count());
    }

    private IReadOnlyList<string> Play()
    {
        _player = new DemoPlayer();
        _player.Step(5);
        PullTheMap();
        CarryThings();
        HarvestWhileTheViewMoves();
        BuyInTheMarket();
        ZoomWithTwoFingers();
        SilenceTheMusic();
        FollowTheGuide();
        // The script itself has to fit into the 600 frames. Only then can the next line fill up
        // the rest, so that both runs have the same length.
        Assert.InRange(_player.Frames.Count, 1, Frames);
        _player.Step(Frames - _player.Frames.Count);
        return _player.Frames;
    }

    /// <summary>The ground stays under the finger and coasts on after a flick.</summary>
    private void PullTheMap()
    {
        var (from, to) = (new Vector2(300, 330), new Vector2(340, 930));
        var ground = DemoPlayer.WorldAt(from);
        _player.Press(from);
        _player.Move(from, to, 14);
        Assert.True(Vector2.Distance(ground, DemoPlayer.WorldAt(to)) < 0.01f);
        _player.Release(to);
        _player.Step(20);
        // The map coasts on in the direction of the pull, so the place under the finger's last
        // position now shows ground 1 to 6 units behind the piece that was held.
        Assert.InRange(DemoPlayer.WorldAt(to).Y, ground.Y - 6, ground.Y - 1);
    }

    /// <summary>To a free tile, and onto another thing at the screen's edge, where the view follows and the two change places.</summary>
    private void CarryThings()
    {
        var garden = Game.Island.Garden;
        var (home, free) = (new Vector2Int(15, 31), new Vector2Int(16, 32));
        var crystal = garden.Find(home);
        _player.Drag(DemoPlayer.PlaceOf(home, 0.2f), DemoPlayer.PlaceOf(free), 8);
        Assert.Equal("moved crystal-4 to 16 32", _player.Diary[^1]);
        Assert.Same(crystal, garden.Find(free));
        // With the crystal gone, a tap at its old place must reach the bare tile.
        _player.Tap(DemoPlayer.PlaceOf(home));
        Assert.Equal("tile 15 31", _player.Diary[^1]);

        var edge = new Vector2(360, 40);
        var before = Game.Island.View.TileAt(edge);
        _player.Press(DemoPlayer.PlaceOf(free, 0.2f));
        _player.Move(DemoPlayer.PlaceOf(free), edge, 6);
        // The finger rests at the edge while the view scrolls beneath it, so the tile under it
        // changes without a move.
        _player.Step(12);
        var target = Game.Island.View.TileAt(edge);
        Assert.NotEqual(before, target);
        // Looked up before the release, because the release makes the two things change places.
        var other = garden.Find(target);
        _player.Release(edge);
        Assert.Same(crystal, garden.Find(target));
        Assert.Same(other, garden.Find(free));
    }

    /// <summary>The coins find their counter all the same.</summary>
    private void HarvestWhileTheViewMoves()
    {
        var thing = new Vector2Int(15, 30);
        _player.Tap(DemoPlayer.PlaceOf(thing, 0.2f));
        Assert.Equal("harvest egg-3", _player.Diary[^1]);
        // Pulls the map while the coins are still on their way, so they can't rely on where the
        // view was when they set out.
        _player.Drag(new Vector2(360, 500), new Vector2(200, 700), 10);
        _player.Step(55);
        Assert.Equal(3, Game.Hud.Coins);
        Assert.Contains("cheer over", _player.Diary);
    }

    /// <summary>A pulled list clicks nothing, and nothing is clicked through a dialog.</summary>
    private void BuyInTheMarket()
    {
        _player.Tap("Hud(Clone)/Market");
        _player.Step(25);
        // Taken once the market is open, so that any click during the pull would show as an extra
        // line.
        var lines = _player.Diary.Count;
        var shown = Good(640);
        _player.Drag(new Vector2(560, 640), new Vector2(560, 900), 10);
        _player.Step(30);
        Assert.InRange(Good(640), shown + 2, shown + 8);
        Assert.Equal(lines, _player.Diary.Count);

        // Read again, because the pull has brought another row to this height.
        var wanted = Good(640);
        _player.Tap(new Vector2(560, 640));
        Assert.Equal("open Question", _player.Diary[^1]);
        // Neither this tap nor the one on the button behind may get past the question, which stays
        // the last line of the diary.
        _player.Tap(new Vector2(560, 960));
        _player.Tap("Hud(Clone)/Words");
        Assert.Equal("open Question", _player.Diary[^1]);
        _player.Tap("Question(Clone)/Dialog/Answers/Yes");
        Assert.Equal(["close Question", $"took {wanted}"], _player.Diary.TakeLast(2));
        _player.Type(Key.Escape);
        Assert.Equal("close Market", _player.Diary[^1]);
    }

    /// <summary>The number of the row at this height.</summary>
    private static int Good(float height)
    {
        var row = Host.Input.Hit(new Vector2(300, height));
        while (row?.Name != "Good(Clone)")
            row = row!.Parent;
        return int.Parse(row.Find("Name")!.Get<Label>()!.Text.Split(' ')[1]);
    }

    /// <summary>The ground between the fingers stays there, whatever they have touched.</summary>
    private void ZoomWithTwoFingers()
    {
        _player.Step(20);
        // The way is half of the start, so each finger goes from (80, 30) to (120, 45) off the
        // middle. Their distance grows by 1.5, and so must the scale.
        var (middle, start, way) = (new Vector2(360, 640), new Vector2(80, 30), new Vector2(40, 15));
        var ground = DemoPlayer.WorldAt(middle);
        var scale = Game.Island.View.Scale;
        _player.Press(middle - start, 1);
        _player.Press(middle + start, 2);
        for (var i = 1; i <= 8; i++)
        {
            // Both fingers move before the frame is stepped, which keeps the point between them at
            // the middle in every frame.
            Host.Input.OnMove(1, middle - start - way * i / 8);
            Host.Input.OnMove(2, middle + start + way * i / 8);
            _player.Step();
        }

        _player.Release(middle - start - way, 1);
        _player.Release(middle + start + way, 2);
        Assert.Equal(1.5f * scale, Game.Island.View.Scale, 0.01f);
        Assert.True(Vector2.Distance(ground, DemoPlayer.WorldAt(middle)) < 0.05f);
    }

    private void SilenceTheMusic()
    {
        _player.Tap(Host.Gui.Find("Tools")!.Value);
        // Looked up only after the tap on "Tools", since the argument is evaluated when this line
        // runs.
        _player.Tap(Host.Gui.Find("No music")!.Value);
        _player.Tap("Hud(Clone)/Music");
        // The equality works both ways: sounds on the music bus must be silent, and all others
        // must not be.
        Assert.All(Host.Sound.Sounding, static sound => Assert.Equal(sound.Event.Bus == "bus:/Music", sound.Gain == 0));
        // Two are still sounding, so music is muted and not stopped. The count also keeps the
        // check above from passing on an empty list.
        Assert.Equal(2, Host.Sound.Sounding.Count(static sound => sound.Event.Bus == "bus:/Music"));
    }

    /// <summary>Only what the hole shows can be tapped, and nothing at all while everything is blocked.</summary>
    private void FollowTheGuide()
    {
        _player.Tap("Hud(Clone)/Guide");
        _player.Tap("Hud(Clone)/Words");
        _player.Tap("Hud(Clone)/Market");
        Assert.Equal("open Market", _player.Diary[^1]);
        // This tap must do nothing. The market closes only during the 90 frames that follow,
        // without a tap.
        _player.Tap("Market(Clone)/Dialog/CloseButton");
        Assert.Equal("open Market", _player.Diary[^1]);
        _player.Step(90);
        Assert.Equal("close Market", _player.Diary[^1]);
        // The coins are noted before the tap, as the harvest has to add to them.
        var (thing, coins) = (Game.Island.FindInView(), Game.Hud.Coins);
        _player.Tap(DemoPlayer.PlaceOf(thing.Get<Thing>()!.Tile, 0.2f));
        _player.Step(60);
        Assert.Equal("guided", _player.Diary[^1]);
        Assert.True(Game.Hud.Coins > coins);
    }
}
