/*
 * Checks how a scroll view answers fingers, wheel and arrow keys, and how it coasts and springs
 * back. The constructor sets up a view of 500 over content of 2000, so the content position runs
 * from 0 at the top to 1500 at the end. Input goes through the host or straight to the view, and
 * frames are then stepped to let the motion play out.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public class ScrollTests : UiTest
{
    private readonly ScrollView _view;
    private readonly RectPlacement _content;

    public ScrollTests()
    {
        var box = Box("List", 400, 500);
        _content = Box("Content", 400, 2000, box).Rect!;
        // Pinned by its top centre, so position 0 shows the top and Y grows as the content moves
        // up.
        _content.AnchorMin = _content.AnchorMax = _content.Pivot = new Vector2(0.5f, 1);
        box.Add<HitArea>();
        _view = box.Add<ScrollView>();
        Step();
    }

    [Fact]
    public void TheNormalisedPositionIs1AtTheTopAndWorksWhileSwitchedOff()
    {
        var moves = 0;
        _view.Moved += () => moves++;
        _view.Enabled = false;
        Assert.Equal(1, _view.NormalisedPosition.Y);
        _view.NormalisedPosition = new Vector2(0, 0.5f);
        // Half of the 1500 is 750. The content is as wide as the view, so X has no way to go.
        Assert.Equal(new Vector2(0, 750), _view.ContentPosition);
        _view.ContentPosition = new Vector2(0, 1500);
        Assert.Equal(0, _view.NormalisedPosition.Y, 0.001f);
        Assert.Equal(2, moves);
    }

    [Fact]
    public void ContentFollowsTheFingerCoastsAndStops()
    {
        Drag(new Vector2(30, 60), steps: 5);
        // Five moves of 60 count in full, the sideways 30 not at all. Drag runs no frame after the
        // release, so coasting has not begun yet.
        Assert.Equal(new Vector2(0, 300), _view.ContentPosition);
        Step(2);
        Assert.InRange(_view.ContentPosition.Y, 320, 420);
        Step(600);
        var rest = _view.ContentPosition.Y;
        Assert.InRange(rest, 600, 1500);
        Step();
        // Exactly equal, not merely near: the coasting has to end instead of fading for ever.
        Assert.Equal(rest, _view.ContentPosition.Y);
    }

    [Fact]
    public void PulledBeyondAnEdgeItFollowsLessAndSpringsBack()
    {
        Drag(new Vector2(0, -100), steps: 3);
        // The finger pulled 300, so beyond the edge the content follows by a third to a half.
        Assert.InRange(_view.ContentPosition.Y, -150, -100);
        Step(90);
        Assert.Equal(0, _view.ContentPosition.Y, 0.01f);
    }

    [Fact]
    public void TheWheelMovesTheContentUpToItsEnds()
    {
        _view.OnWheel(new WheelEvent(default, -2));
        Step(60);
        Assert.InRange(_view.ContentPosition.Y, 100, 400);
        _view.OnWheel(new WheelEvent(default, 20));
        Step(60);
        Assert.Equal(0, _view.ContentPosition.Y, 0.01f);
    }

    [Theory]
    [InlineData(1, 5, 1, 3, 600)]
    [InlineData(30, 5, 1, 30, 600)]
    [InlineData(30, 5, 1, 3, 1340)]
    [InlineData(30, 100, 1, 1, 23_300)]
    [InlineData(30, 50, 0.3f, 1, 1800)]
    public void OnlyAWheelTurnedFastByHandGoesFartherWhereTheWayIsLong(
        float reach, int count, float notches, int framesEach, float way)
    {
        // Long enough that no case reaches the end. A plain notch moves 120: five give 600 with a
        // reach of 1 or when turned slowly, while fast ones go farther. Parts of a notch stay
        // plain at any speed, 50 * 0.3 * 120 = 1800.
        _content.SizeDelta = new Vector2(400, 40_000);
        _view.WheelReach = reach;
        for (var i = 0; i < count; i++)
        {
            _view.OnWheel(new WheelEvent(default, -notches));
            Step(framesEach);
        }

        Step(60);
        Assert.Equal(way, _view.ContentPosition.Y, way / 10);
    }

    [Fact]
    public void TheWheelBesideAListTurnsWhatIsInTheMiddle()
    {
        // This place lies outside the list, which covers 160 to 560 across and 390 to 890 in
        // height.
        Host.Input.OnWheel(new Vector2(20, 20), -2);
        Step(60);
        Assert.InRange(_view.ContentPosition.Y, 100, 400);
    }

    [Theory]
    [InlineData(Key.Down, 0, 250, 700)]
    [InlineData(Key.Up, 1500, 800, 1250)]
    public void AnArrowKeyScrollsWhileItIsHeld(Key key, int start, int least, int most)
    {
        _view.ContentPosition = new Vector2(0, start);
        Host.Input.OnKey(key, true);
        Step(25);
        Host.Input.OnKey(key, false);
        Step(60);
        Assert.InRange(_view.ContentPosition.Y, least, most);
    }

    [Fact]
    public void APressStopsACoastingListAndASecondFingerIsIgnored()
    {
        Drag(new Vector2(0, 60), steps: 5);
        Step(3);
        Press(1, new Vector2(360, 640));
        var held = _view.ContentPosition.Y;
        Step(10);
        Assert.Equal(held, _view.ContentPosition.Y);

        Press(2, new Vector2(360, 500));
        Host.Input.OnMove(1, new Vector2(360, 660));
        Host.Input.OnMove(2, new Vector2(360, 600));
        Step();
        // Only the first finger's way from 640 to 660 counts; the second one's 100 changes
        // nothing.
        Assert.Equal(held + 20, _view.ContentPosition.Y, 0.01f);
    }

    private void Drag(Vector2 step, int steps)
    {
        var place = new Vector2(360, 640);
        Press(0, place);
        for (var i = 0; i < steps; i++)
        {
            place += step;
            Host.Input.OnMove(0, place);
            // A frame after each move spreads the drag over time, which gives the view a speed to
            // coast with.
            Step();
        }

        Host.Input.OnRelease(0, PointerButton.Left, place);
    }

    private static void Press(int finger, Vector2 place)
    {
        Host.Input.OnPress(finger, PointerButton.Left, place);
        Step();
    }
}
