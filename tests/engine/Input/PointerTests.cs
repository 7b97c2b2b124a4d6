/*
 * Checks how raw pointer and key events become down, up, click, drag and hover calls on scene
 * objects. A test builds widgets or colliders, attaches the small recording components from the
 * end of the class and hands them the shared list _calls. It then feeds Host.Input and runs Step,
 * which delivers the queued pointer events. The order of the entries in _calls is the order of
 * delivery, so most assertions compare whole sequences. Positions given to input are in pixels
 * from the lower left, while widgets are placed from the middle, at (360, 640).
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

/// <summary>Pixels are canvas units here: the screen is 720 x 1280 with its origin at the lower left.</summary>
public class PointerTests : EngineTest
{
    private readonly List<string> _calls = [];

    public PointerTests()
    {
        StartScene.Open();
        // Tests that drag reckon with this value: a way of 7 is still no drag, a way of 8 is one.
        Host.Input.DragThreshold = 7;
    }

    [Fact]
    public void APressAndReleaseInOneFrameGiveDownUpAndClick()
    {
        Widget("Button", Layer("Canvas-Normal"), 0, 100).Add<Taps>().Calls = _calls;
        // Both events arrive before a single step, so a tap shorter than a frame must not be lost
        // or merged away. The one pixel between them stays within the threshold.
        Host.Input.OnPress(1, PointerButton.Left, new Vector2(360, 640));
        Host.Input.OnRelease(1, PointerButton.Left, new Vector2(361, 640));
        Step();
        Assert.Equal(["Button down", "Button up", "Button click"], _calls);
    }

    [Fact]
    public void ADragStartsBeyondTheThresholdWithTheWholeWayAndTakesThePressFromTheButton()
    {
        var list = Widget("List", Layer("Canvas-Normal"), 0, 300);
        list.Add<Drags>().Calls = _calls;
        Widget("Row", list, 0, 100).Add<Taps>().Calls = _calls;
        Host.Input.OnPress(0, PointerButton.Left, new Vector2(360, 640));
        // Exactly 7 pixels, which is not beyond the threshold, so this frame brings nothing but
        // the down of the row.
        Host.Input.OnMove(0, new Vector2(360, 647));
        Step();
        Host.Input.OnMove(0, new Vector2(360, 648));
        // Two moves in one frame are merged. The begin reports 10, the whole way from 640 to 650,
        // and not just the part beyond the threshold.
        Host.Input.OnMove(0, new Vector2(360, 650));
        Step();
        Host.Input.OnMove(0, new Vector2(360, 655));
        // The second step has no new move and must add no drag call; the first reports 5, from 650
        // to 655.
        Step(2);
        Host.Input.OnRelease(0, PointerButton.Left, new Vector2(360, 655));
        Step();
        // The row gets its up as soon as the list begins to drag, and no click follows on release.
        Assert.Equal(["Row down", "List begin 10", "Row up", "List drag 10", "List drag 5", "List end"], _calls);
    }

    [Theory]
    [InlineData(0, 9, "List begin 9")]
    [InlineData(1, 9, "Row click")]
    [InlineData(1, 13, "List begin 13")]
    public void AFingerMayRollWhereAMouseDrags(int pointer, int way, string call)
    {
        Host.Input.FingerDragThreshold = 12;
        var list = Widget("List", Layer("Canvas-Normal"), 0, 300);
        list.Add<Drags>().Calls = _calls;
        Widget("Row", list, 0, 100).Add<Taps>().Calls = _calls;
        Host.Input.OnPress(pointer, PointerButton.Left, new Vector2(360, 640));
        // No move comes before the release, so its position alone has to carry the way. The mouse
        // drags at 9 because 9 is beyond 7; a finger needs more than 12, so 9 stays a click and 13
        // begins a drag.
        Host.Input.OnRelease(pointer, PointerButton.Left, new Vector2(360, 640 + way));
        Step();
        Assert.Contains(call, _calls);
    }

    [Fact]
    public void WhatLiesOnTopIsHitAndSwallowsThePress()
    {
        var low = Widget("Low", Layer("Canvas-Bottom"), 0, 200);
        low.Add<Taps>().Calls = _calls;
        var high = Widget("High", Layer("Canvas-Top"), 60, 100);
        // Low spans x 260 to 460 and High 370 to 470, so 420 lies in both. High has no handler and
        // still keeps the press from Low.
        Tap(360 + 60, 640);
        Assert.Empty(_calls);
        // Once it is no hit target, High lets the same tap through to Low.
        high.Get<HitArea>()!.IsHitTarget = false;
        Tap(360 + 60, 640);
        Assert.Equal(["Low down", "Low up", "Low click"], _calls);
    }

    [Fact]
    public void CollidersAreHitByDepthBelowTheWindows()
    {
        var map = new SceneObject("Map") { LocalPosition = new Vector3(0, 0, 5) };
        map.Add<BoxCollider>().Size = new Vector2(600, 600);
        map.Add<Taps>().Calls = _calls;
        // A local depth of -1 under a map at 5 gives 4, so the element lies in front of the map.
        var element = new SceneObject("Element", map) { LocalPosition = new Vector3(1, 0, -1) };
        element.Add<PolygonCollider>().Points = [-0.5f, 0, 0, 0.5f, 0.5f, 0, 0, -0.5f];
        element.Add<Taps>().Calls = _calls;
        Tap(360 + 100, 640);
        // At 100 pixels to a world unit this is 0.45 and 0.2 from the element's middle. The sum of
        // 0.65 exceeds the diamond's 0.5, so the tap misses the shape, though it is within its
        // bounding box, and goes to the map.
        Tap(360 + 145, 640 + 20);
        // An element scaled to nothing can no longer be hit, and the map behind it answers.
        element.LocalScale = Vector3.Zero;
        Tap(360 + 100, 640);
        Tap(-3, 640); // in the bar beside the screen
        Assert.Equal(
            ["Element", "Map", "Map"], _calls.Where(call => call.EndsWith("down")).Select(call => call.Split(' ')[0]));

        // The window spans x 435 to 485 and takes the tap at 460, whatever the depth of the
        // colliders.
        Widget("Window", Layer("Canvas-Normal"), 100, 50);
        _calls.Clear();
        Tap(360 + 100, 640);
        Assert.Empty(_calls);
    }

    [Theory]
    [InlineData(0, "Jar down, Jar up, Jar click")]
    [InlineData(20, "Jar down, Jar up")]
    public void WhatFliesByOnTheMapTakesNoTapFromAFingerThatKeepsStill(float way, string expected)
    {
        foreach (var (name, depth) in ((string, float)[])[("Jar", 5), ("Parachute", 20)])
        {
            var thing = new SceneObject(name) { LocalPosition = new Vector3(0, 0, depth) };
            thing.Add<BoxCollider>().Size = new Vector2(2, 2);
            thing.Add<Taps>().Calls = _calls;
        }

        var parachute = Host.Scene.FindActive("Parachute")!;
        Host.Input.OnPress(0, PointerButton.Left, new Vector2(360, 640));
        Step();
        // The parachute moves from behind the jar to in front of it between press and release. A
        // pointer that keeps still clicks the jar all the same; one that ends 20 pixels away,
        // beyond the threshold and over the parachute, gives the jar an up but no click.
        parachute.LocalPosition = new Vector3(0, 0, 2);
        Host.Input.OnRelease(0, PointerButton.Left, new Vector2(360 + way, 640));
        Step();
        Assert.Equal(expected, string.Join(", ", _calls));

        _calls.Clear();
        Host.Input.OnPress(0, PointerButton.Left, new Vector2(360, 640));
        Step();
        // A window is different from a passing collider: opened over the press, it takes the click
        // even from a pointer that has not moved.
        Widget("Window", Layer("Canvas-Normal"), 0, 200);
        Host.Input.OnRelease(0, PointerButton.Left, new Vector2(360, 640));
        Step();
        Assert.Equal(["Parachute down", "Parachute up"], _calls);
    }

    [Fact]
    public void SwitchingInputOffEndsThePressWithoutAClick()
    {
        Widget("Button", Layer("Canvas-Normal"), 0, 100).Add<Taps>().Calls = _calls;
        Host.Input.OnPress(0, PointerButton.Left, new Vector2(360, 640));
        Step();
        Host.Input.IsEnabled = false;
        // This release and the tap below come while input is off and add no call. The up in the
        // list belongs to the press that was cut short.
        Host.Input.OnRelease(0, PointerButton.Left, new Vector2(360, 640));
        Step();
        Tap(360, 640);
        Assert.Equal(["Button down", "Button up"], _calls);
    }

    [Theory]
    [InlineData("down", "Map down, Map up")]
    [InlineData("begin", "Map down, Map begin, Map up, Map end")]
    [InlineData("drag", "Map down, Map begin, Map drag, Map up, Map end")]
    [InlineData("up", "Map down, Map begin, Map drag, Map up, Map end")]
    public void AHandlerThatSwitchesInputOffLeavesNoPressOpen(string moment, string expected)
    {
        var map = Widget("Map", Layer("Canvas-Normal"), 0, 200);
        map.Add<Taps>().Calls = _calls;
        map.Add<Drags>().Calls = _calls;
        map.Add<Blocker>().Moment = moment;
        // The press and a move of 20 share a frame, so down, begin and drag can follow each other
        // at once and the blocker may cut in after any of them. A down must still get its up and a
        // begin its end; with no begin, no end may come.
        Host.Input.OnPress(0, PointerButton.Left, new Vector2(360, 640));
        Host.Input.OnMove(0, new Vector2(360, 660));
        Step();
        Host.Input.OnRelease(0, PointerButton.Left, new Vector2(360, 660));
        Step();
        // Keeps the first two words, so that "Map begin 20" compares as "Map begin".
        Assert.Equal(expected, string.Join(", ", _calls.Select(call => string.Join(' ', call.Split(' ').Take(2)))));

        _calls.Clear();
        // An empty moment matches none of the blocker's handlers, so the tap shows whether the
        // interrupted press left anything behind.
        map.Get<Blocker>()!.Moment = "";
        Host.Input.IsEnabled = true;
        Tap(360, 640);
        Assert.Equal(["Map down", "Map up", "Map click"], _calls);
    }

    [Fact]
    public void ASwitchedOffListLeavesThePressToItsButtons()
    {
        var list = Widget("List", Layer("Canvas-Normal"), 0, 300);
        // With its drag handler off, the list cannot take the press over. The way of 20 is beyond
        // the threshold but still ends on the row, whose half height is 50, so the click stands.
        list.Add<Drags>().Enabled = false;
        Widget("Row", list, 0, 100).Add<Taps>().Calls = _calls;
        Host.Input.OnPress(0, PointerButton.Left, new Vector2(360, 640));
        Host.Input.OnMove(0, new Vector2(360, 660));
        Host.Input.OnRelease(0, PointerButton.Left, new Vector2(360, 660));
        Step();
        Assert.Equal(["Row down", "Row up", "Row click"], _calls);
    }

    [Fact]
    public void MovesWithoutAPressAreLookedUpOnceAFrame()
    {
        Widget("Left", Layer("Canvas-Normal"), -100, 100).Add<Hovers>().Calls = _calls;
        Widget("Right", Layer("Canvas-Normal"), 100, 100).Add<Hovers>().Calls = _calls;
        // Five moves in one frame cross both widgets, but only the last position, 460, is looked
        // up. Left is therefore not entered until the next frame.
        foreach (var x in (int[])[-100, 0, 100, -100, 100])
            Host.Input.OnMove(0, new Vector2(360 + x, 640));
        Step();
        Host.Input.OnMove(0, new Vector2(260, 640));
        Step();
        Assert.Equal(["Right enter", "Right exit", "Left enter"], _calls);
    }

    [Fact]
    public void EnterAndSpaceClickTheMainButtonThatNothingCovers()
    {
        // Both buttons lie at the same place with High on top, so Enter goes to High. Under the
        // cover Space clicks neither, and with the cover and High gone it reaches Low.
        foreach (var name in (string[])["Low", "High"])
        {
            var button = Widget(name, Layer("Canvas-Normal"), 0, 100);
            button.Add<MainButton>();
            button.Add<Taps>().Calls = _calls;
        }

        Type(Key.Enter);
        var cover = Widget("Cover", Layer("Canvas-Top"), 0, 300);
        Type(Key.Space);
        cover.DestroyNow();
        Host.Scene.FindActive("Canvas-Normal/High")!.DestroyNow();
        Type(Key.Space);
        Assert.Equal(["High down", "High up", "High click", "Low down", "Low up", "Low click"], _calls);

        static void Type(Key key)
        {
            Host.Input.OnKey(key, true);
            Step();
            Host.Input.OnKey(key, false);
            Step();
        }
    }

    [Fact]
    public void KeysCountInTheFrameTheyWentDown()
    {
        Host.Input.OnKey(Key.Escape, true);
        Assert.True(Host.Input.WentDown(Key.Escape));
        Step();
        // A second down without a release between them is a key repeat and must not count as a new
        // press. The first one counts at once, even before a step.
        Host.Input.OnKey(Key.Escape, true);
        Assert.False(Host.Input.WentDown(Key.Escape));
    }

    private static void Tap(float x, float y)
    {
        // Press and release at one point in one frame, so nothing can change between them.
        Host.Input.OnPress(0, PointerButton.Left, new Vector2(x, y));
        Host.Input.OnRelease(0, PointerButton.Left, new Vector2(x, y));
        Step();
    }

    private static SceneObject Layer(string name) => Host.Scene.FindActive(name)!;

    /// <summary>
    /// Makes a square hit area; x is counted from the middle of the parent, and later siblings lie
    /// above earlier ones.
    /// </summary>
    private static SceneObject Widget(string name, SceneObject parent, float x, float size)
    {
        var widget = new SceneObject(name, parent);
        var rect = widget.AddRect();
        rect.AnchoredPosition = new Vector2(x, 0);
        rect.SizeDelta = new Vector2(size);
        widget.Add<HitArea>();
        return widget;
    }

    private sealed class Taps : Component, IPointerDown, IPointerUp, IPointerClick
    {
        /// <summary>
        /// Each instance starts with a list of its own, so calls show up in a test only where it
        /// assigns _calls.
        /// </summary>
        public List<string> Calls { get; set; } = [];

        public void OnPointerDown(PointerEvent pointer) => Calls.Add($"{Object.Name} down");

        public void OnPointerUp(PointerEvent pointer) => Calls.Add($"{Object.Name} up");

        public void OnPointerClick(PointerEvent pointer) => Calls.Add($"{Object.Name} click");
    }

    private sealed class Hovers : Component, IPointerEnter, IPointerExit
    {
        public List<string> Calls { get; set; } = [];

        public void OnPointerEnter(PointerEvent pointer) => Calls.Add($"{Object.Name} enter");

        public void OnPointerExit(PointerEvent pointer) => Calls.Add($"{Object.Name} exit");
    }

    /// <summary>Switches input off in one of its handlers.</summary>
    private sealed class Blocker : Component, IPointerDown, IPointerUp, IDragBegin, IDrag
    {
        public string Moment { get; set; } = "";

        public void OnPointerDown(PointerEvent pointer) => Block("down");

        public void OnPointerUp(PointerEvent pointer) => Block("up");

        public void OnBeginDrag(PointerEvent pointer) => Block("begin");

        public void OnDrag(PointerEvent pointer) => Block("drag");

        /// <summary>
        /// Acts only in the handler whose name equals Moment, so one component can switch input off
        /// at any of four stages.
        /// </summary>
        private void Block(string moment)
        {
            if (moment == Moment)
                Host.Input.IsEnabled = false;
        }
    }

    private sealed class Drags : Component, IDragBegin, IDrag, IDragEnd
    {
        public List<string> Calls { get; set; } = [];

        /// <summary>
        /// Records only the vertical part of the way, so the dragging tests move along y.
        /// </summary>
        public void OnBeginDrag(PointerEvent pointer) => Calls.Add($"{Object.Name} begin {pointer.Delta.Y}");

        public void OnDrag(PointerEvent pointer) => Calls.Add($"{Object.Name} drag {pointer.Delta.Y}");

        public void OnEndDrag(PointerEvent pointer) => Calls.Add($"{Object.Name} end");
    }
}
