/*
 * Checks which gestures a touchable thing reports, and when a tap goes to the map instead. The
 * constructor puts the thing under the point On and hooks a word to each of its events, and the
 * word tile to the map's own click. Heard joins them in the order they came, so each test compares
 * a whole sequence and notices missing, extra or misplaced events alike. Beside is a point that
 * misses the thing.
 */
using OrvoGame.World;

namespace Tolvan.Play.Tests.View;

/// <summary>What a thing in the middle of the screen hears of the fingers.</summary>
public sealed class TouchTests : PlayTest
{
    private readonly List<string> _heard = [];
    private readonly SceneObject _thing;
    private readonly TouchEntity _toucher;

    public TouchTests()
    {
        Stage.Lawn(Player);
        _thing = new SceneObject("Thing") { Position = new Vector3(Hands.WorldAt(On), -30) };
        _thing.Add<BoxCollider>().Size = new Vector2(2);
        _toucher = TouchSystem.Instance.RegisterToucher(_thing, true, true);
        _toucher.PointerDown += _ => _heard.Add("down");
        _toucher.Drag += _ => _heard.Add("drag");
        _toucher.PointerUp += _ => _heard.Add("up");
        _toucher.Click += _ => _heard.Add("click");
        _toucher.DoubleClick += _ => _heard.Add("double");
        _toucher.LongClick += _ => _heard.Add("long");
        WorldManager.GetMap().ClickTile += _ => _heard.Add("tile");
    }

    private static Vector2 On => Hands.ScreenMiddle;

    private static Vector2 Beside => On + new Vector2(0, 200);

    private string Heard => string.Join(' ', _heard);

    [Theory]
    [InlineData(0, 0, 0, "down up click down up click double")]
    [InlineData(0, 0, 0.4f, "down up click down up click")]
    [InlineData(0.8f, 0, 0, "down up long down up long")]
    [InlineData(0, 3, 0.4f, "down up click down up click")]
    [InlineData(0, 30, 0, "down drag up down drag up")]
    public void TwoPressesMakeTheirGestures(float held, float pixels, float pause, string gestures)
    {
        // The second press shows what the first left behind. A pause of 0.4 is too long for a
        // double click, 0.8 of holding makes a long one, and 3 pixels of movement still count as a
        // click, while 30 make a drag.
        for (var i = 0; i < 2; i++)
        {
            Player.Press(On);
            Player.Wait(held);
            Player.Move(On, On + new Vector2(pixels, 0), 1);
            Player.Release(On + new Vector2(pixels, 0));
            Player.Wait(pause);
        }

        Assert.Equal(gestures, Heard);
    }

    [Fact]
    public void HowLongAGestureMayTakeCanBeChanged()
    {
        (_toucher.DoubleClickInterval, _toucher.LongClickInterval) = (1, 2);
        // With the limits at 1 and 2 seconds, holding for 1.5 is still a click. The next press
        // follows 0.8 later and makes it double, and 2.1 is long.
        foreach (var held in (float[])[1.5f, 0, 2.1f])
        {
            Player.Press(On);
            Player.Wait(held);
            Player.Release(On);
            Player.Wait(0.8f);
        }

        Assert.Equal("down up click down up click double down up long", Heard);
    }

    [Fact]
    public void SwitchedOffNothingIsPressedAndWhatWasIsLetGoLater()
    {
        TouchSystem.Instance.Enabled = false;
        Player.Drag(On, Beside, 4);
        Assert.Equal("", Heard);

        TouchSystem.Instance.Enabled = true;
        Player.Press(On);
        TouchSystem.Instance.Enabled = false;
        Player.Release(On);
        Player.Step();
        // The click is heard while switched off, but the up is held back until a step runs with
        // touch on again.
        Assert.Equal("down click", Heard);

        TouchSystem.Instance.Enabled = true;
        Player.Step();
        Assert.Equal("down click up", Heard);
    }

    [Theory]
    [InlineData(true, true, "down up")]
    [InlineData(true, false, "down down up")]
    [InlineData(false, true, "up")]
    [InlineData(false, false, "down up")]
    public void FingersThatPinchedTapNothing(bool landsFirst, bool liftsFirst, string gestures)
    {
        (Vector2 Place, int Id)[] fingers = [(On, 1), (Beside, 2)];
        foreach (var (place, id) in landsFirst ? fingers : Enumerable.Reverse(fingers))
            Player.Press(place, id);
        // A further tap during the pinch must not reach the map.
        Player.Tap(Beside + new Vector2(100, 0));
        Player.Wait(1);
        foreach (var (place, id) in liftsFirst ? fingers : Enumerable.Reverse(fingers))
            Player.Release(place, id);
        // A finger left alone on the thing presses it anew. If On lands first and lifts last, that
        // gives down, down, up. No order gives a click.
        Assert.Equal(gestures, Heard);

        // With all fingers lifted, taps have to work as before.
        Player.Tap(Beside);
        Assert.Equal("tile", _heard[^1]);
    }

    [Fact]
    public void APressThatTheSystemEndsIsLetGoWithoutATap()
    {
        Player.Press(On);
        Player.LookAway();
        // The press has already ended, so this release must add neither an up nor a click.
        Player.Release(On);
        Player.Tap(Beside);
        Assert.Equal("down up tile", Heard);
    }

    [Fact]
    public void AThingHiddenUnderTheFingerKeepsNoHoldOfIt()
    {
        Player.Press(On, 1);
        _thing.SetActive(false);
        Player.Release(On, 1);
        // The next tap has to reach the map, which shows that the hidden thing no longer holds the
        // finger.
        Player.Tap(Beside);
        Assert.Equal("down up tile", Heard);
    }

    [Fact]
    public void WhenAThingGoesDuringAPinchTheOtherFingerPullsTheMap()
    {
        Player.Press(On, 1);
        Player.Press(Beside, 2);
        // The first finger loses its thing in the middle of the pinch. The second then has to pull
        // the map so that its world point stays under it.
        TouchSystem.Instance.UnregisterToucher(_toucher);
        var (held, to) = (Hands.WorldAt(Beside), Beside + new Vector2(100));
        Player.Move(Beside, to, 5, 2);
        Assert.InRange(Vector2.Distance(held, Hands.WorldAt(to)), 0, 0.01f);
        Assert.Equal("down", Heard);
    }
}
