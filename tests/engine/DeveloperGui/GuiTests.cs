/*
 * These tests drive a headless engine through its input and check what its immediate-mode windows
 * do with clicks, keys, the wheel and the clipboard. The constructor opens a scene with one window
 * component, whose `Draw` delegate is replaced by a test with the controls it needs. Input events
 * wait until a frame is stepped, so a test queues events, steps and then reads the counter, the
 * window's area or the texts last drawn. Positions on the screen are in pixels with y upwards,
 * whereas windows use units of two pixels with y downwards.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public sealed class GuiTests : EngineTest
{
    private readonly Tools _tools;

    /// <summary>
    /// The base constructor has already started a host without `IsDevelopment`, which draws no
    /// windows, so the host is started again here. The final step draws the window once, before a
    /// test sets its own content.
    /// </summary>
    public GuiTests()
    {
        Host.Start(new HostSetup { Clock = Clock, Window = Window, IsDevelopment = true });
        StartScene.Open();
        _tools = new SceneObject("tools").Add<Tools>();
        Step();
    }

    /// <summary>
    /// The scene button fills the canvas behind the window and would add 100, so a count of 1
    /// proves both that the click counted once and that it did not go through. Texts are looked up
    /// with their tags.
    /// </summary>
    [Fact]
    public void AClickOnAButtonCountsOnceAndIsNotTheGames()
    {
        var below = new SceneObject("below", Host.RootCanvas!.Object).Add<HitArea>();
        below.Rect.Stretch();
        below.Object.Add<Button>().Clicked += () => _tools.Count += 100;
        _tools.Draw = () => _tools.Count += Host.Gui.Button("<b>Press</b>") ? 1 : 0;
        Step();
        Click("<b>Press</b>");
        Assert.Equal(1, _tools.Count);

        // A press that is let go outside the window is no click for either button, so the count
        // stays at 1.
        Host.Input.OnPress(0, PointerButton.Left, At("<b>Press</b>"));
        Host.Input.OnRelease(0, PointerButton.Left, new Vector2(700, 5));
        Step(2);
        Assert.Equal(1, _tools.Count);
    }

    /// <summary>
    /// The row covers the whole screen, 360 by 640 units at scale 2, so a press of Enter sent by
    /// pointer position would land on it and add 100. The expected 1 comes from the scene's main
    /// button alone.
    /// </summary>
    [Fact]
    public void EnterIsTheGamesEvenWhereARowLiesOverItsButton()
    {
        var ok = new SceneObject("ok", Host.RootCanvas!.Object);
        ok.Add<HitArea>().Rect.Stretch();
        ok.Add<Button>().Clicked += () => _tools.Count++;
        ok.Add<MainButton>();
        _tools.Area = new Rect(0, 0, 360, 640);
        _tools.Draw = () => _tools.Count += Host.Gui.Button("Delete", width: 360, height: 600) ? 100 : 0;
        Step();
        foreach (var isDown in (bool[])[true, false])
        {
            Host.Input.OnKey(Key.Enter, isDown);
            Step(2);
        }

        Assert.Equal(1, _tools.Count);
    }

    /// <summary>
    /// A press that begins over the window stays hidden from the game. One that begins outside
    /// belongs to the game, which must also get its release over the window, or `IsPressed(0)`
    /// would stay true.
    /// </summary>
    [Theory]
    [InlineData(PointerButton.Right)]
    [InlineData(PointerButton.Middle)]
    public void OnlyTheLeftButtonPressesAndTheGameHearsOfTheOthersRelease(PointerButton button)
    {
        _tools.Draw = () => _tools.Count += Host.Gui.Button("Press") ? 1 : 0;
        Step();
        var position = At("Press");
        Host.Input.OnPress(0, button, position);
        Host.Input.OnRelease(0, button, position);
        Step(2);
        Assert.Equal((0, false), (_tools.Count, Host.Input.IsPressed(0)));

        Host.Input.OnPress(0, button, new Vector2(700, 5));
        Step();
        Assert.True(Host.Input.IsPressed(0));
        Host.Input.OnRelease(0, button, position);
        Step();
        Assert.False(Host.Input.IsPressed(0));
    }

    /// <summary>
    /// `Tabs` returns the new page in the midst of the frame that handles the click, so the
    /// controls after it differ from those drawn before. The new page must be complete after that
    /// one frame.
    /// </summary>
    [Fact]
    public void APageMayChangeUnderTheClickThatOpensIt()
    {
        var page = 0;
        _tools.Draw = () =>
        {
            page = Host.Gui.Tabs(page, ["First", "Second"]);
            if (page == 0)
                Host.Gui.Label("old");
            else if (Host.Gui.Button("new"))
                _tools.Count++;
        };
        Step();
        Click("Second");
        Assert.Equal(["tools", "First", "Second", "new"], Host.Gui.Texts);
        Click("new");
        Assert.Equal(1, _tools.Count);
    }

    /// <summary>
    /// Five frames with the button held give five counts, and the three frames after the release
    /// add none.
    /// </summary>
    [Fact]
    public void AHeldButtonRepeatsEveryFrameAndASliderFollowsThePointer()
    {
        var value = 0f;
        _tools.Draw = () =>
        {
            _tools.Count += Host.Gui.RepeatButton("+") ? 1 : 0;
            value = Host.Gui.Slider(value, 0, 100);
        };
        Step();
        var button = At("+");
        Host.Input.OnPress(0, PointerButton.Left, button);
        Step(5);
        Host.Input.OnRelease(0, PointerButton.Left, button);
        Step(3);
        Assert.Equal(5, _tools.Count);

        // 45 pixels lower, at the same x as the button, lies the middle of the slider, hence 50 of
        // 100. Far to the right the value stops at its upper bound of 100.
        var slider = button - new Vector2(0, 45);
        Host.Input.OnPress(0, PointerButton.Left, slider);
        Step();
        Assert.Equal(50, value, 0);
        Host.Input.OnMove(0, new Vector2(5000, 0));
        Step();
        Assert.Equal(100, value);

        // Leaving the screen does not end the drag: the value follows the pointer back to 50
        // without a second press.
        Host.Input.OnLeave();
        Step();
        Host.Input.OnMove(0, slider);
        Step();
        Assert.Equal((50, slider), (value, Host.Input.Monitor.MousePosition));
    }

    /// <summary>
    /// The field holds at most 5 characters: "12" takes in three of the typed letters, and
    /// Backspace then removes the "b", which leaves four. Events must be applied in the order they
    /// came, since a Backspace handled first would give another text.
    /// </summary>
    [Fact]
    public void ATextFieldTakesTheLettersFromTheHotKeys()
    {
        var text = "12";
        _tools.Draw = () => text = Host.Gui.TextField(text, 5);
        Step();
        Click("12");
        Host.Input.OnKey(Key.End, true);
        Host.Input.OnKey(Key.A, true);
        Host.Input.OnText("a\u00e4bcdef");
        Host.Input.OnKey(Key.Backspace, true);
        Assert.False(Host.Input.WentDown(Key.A));
        Step();
        Assert.Equal("12a\u00e4", text);

        // A press outside ends the typing, but only once a frame has handled it. Without this step
        // the D would still belong to the field.
        Host.Input.OnPress(0, PointerButton.Left, new Vector2(700, 5));
        Step();
        Host.Input.OnKey(Key.D, true);
        Host.Input.OnText("d");
        Assert.True(Host.Input.WentDown(Key.D));
        Step();
        Assert.Equal("12a\u00e4", text);
    }

    /// <summary>
    /// The window starts at 200 by 100 units and must grow to hold its label; the ranges leave room
    /// for borders and the title.
    /// </summary>
    [Fact]
    public void WindowsAreDraggedGrowWithTheirContentAndStayInReach()
    {
        _tools.Draw = () =>
        {
            Host.Gui.DragWindow(new Rect(0, 0, 500, 10));
            Host.Gui.Label("wide", width: 300, height: 400);
        };
        Step();
        Assert.InRange(_tools.Area.Width, 300, 320);
        Assert.InRange(_tools.Area.Height, 400, 440);

        // The press lies 12.5 units below the top of the screen, which is 7.5 into the window and
        // so inside the 10 unit drag strip. Moving by 30 and -40 pixels shifts the window by 15
        // and 20 units, from (5, 5) to (20, 25).
        Host.Input.OnPress(0, PointerButton.Left, new Vector2(50, 1280 - 25));
        Host.Input.OnMove(0, new Vector2(80, 1280 - 65));
        Step();
        Assert.Equal((20, 25), (_tools.Area.X, _tools.Area.Y));
        // However far it is pulled, 30 units stay in reach: the right edge stops at 30, and the
        // top at 640 - 30 = 610.
        Host.Input.OnMove(0, new Vector2(-5000, -5000));
        Step(2);
        Assert.Equal((30, 610), (_tools.Area.X + _tools.Area.Width, _tools.Area.Y));
    }

    /// <summary>
    /// An offset beyond the content is cut to its end, so `float.MaxValue` shows the last row. A
    /// hundred wheel events within one frame add up and stop at 0, the start of the list.
    /// </summary>
    [Fact]
    public void AScrollViewShowsItsEndAndTakesTheWheel()
    {
        var offset = new Vector2(0, float.MaxValue);
        _tools.Draw = () =>
        {
            using (Host.Gui.Scroll(ref offset, height: 100))
                for (var i = 0; i < 50; i++)
                    Host.Gui.Label($"row {i}", height: 20);
        };
        Step();
        Assert.Null(Host.Gui.Find("row 0"));
        var last = At("row 49");
        for (var i = 0; i < 100; i++)
            Host.Input.OnWheel(last, 1);
        Step();
        Assert.NotNull(Host.Gui.Find("row 0"));
        Assert.Null(Host.Gui.Find("row 49"));
        Assert.Equal(0, offset.Y);
    }

    /// <summary>
    /// The first window throws with a row still open; neither the exception nor the open row may
    /// reach the second, which needs its own `WindowId`.
    /// </summary>
    [Fact]
    public void ABrokenWindowHarmsNoOtherAndReleaseBuildsHaveNone()
    {
        _tools.Draw = () =>
        {
            Host.Gui.Row();
            throw new InvalidOperationException();
        };
        var other = new SceneObject("other").Add<Tools>();
        other.WindowId = 2;
        other.Draw = () => other.Count += Host.Gui.Button("works") ? 1 : 0;
        Step();
        Click("works");
        Assert.Equal(1, other.Count);

        // A host started without `IsDevelopment` shows no window texts.
        Host.Start(new HostSetup { Clock = Clock });
        new SceneObject("tools").Add<Tools>().Draw = () => throw new InvalidOperationException("drawn");
        Step();
        Assert.Empty(Host.Gui.Texts);
    }

    /// <summary>
    /// The second window has no controls. The listener gathers messages of all kinds and is added
    /// after the first frame, so only what the click itself logs can fail the test.
    /// </summary>
    [Fact]
    public void AClickInOneWindowIsNothingToTheNext()
    {
        var errors = new List<string>();
        void Hear(string message, string trace, LogKind kind) => errors.Add(message);
        _tools.Draw = () => Host.Gui.Button("first");
        var other = new SceneObject("other").Add<Tools>();
        (other.WindowId, other.Area) = (2, new Rect(5, 300, 100, 100));
        Step();
        Log.Subscribe(Hear);
        Click("first");
        Log.Unsubscribe(Hear);
        Assert.Empty(errors);
    }

    /// <summary>
    /// Pulling a row up by 60 pixels scrolls by 30 units, and the release is then no click although
    /// the press began on a button. The page selects the array element passed by `ref`, so the
    /// second page still stands at 0.
    /// </summary>
    [Fact]
    public void APullScrollsAndIsNoClickAndEachPageKeepsItsOwnOffset()
    {
        var (page, offsets) = (0, new Vector2[2]);
        _tools.Draw = () =>
        {
            page = Host.Gui.Tabs(page, ["First", "Second"]);
            using (Host.Gui.Scroll(ref offsets[page], height: 100))
                for (var i = 0; i < 50; i++)
                    _tools.Count += Host.Gui.Button($"row {i}", height: 20) ? 1 : 0;
        };
        Step();
        var row = At("row 3");
        Host.Input.OnPress(0, PointerButton.Left, row);
        Host.Input.OnMove(0, row + new Vector2(0, 60));
        Host.Input.OnRelease(0, PointerButton.Left, row + new Vector2(0, 60));
        Step();
        Click("Second");
        Assert.Equal((0, 30, 0), (_tools.Count, offsets[0].Y, offsets[1].Y));
    }

    /// <summary>
    /// Nine tabs do not fit into 200 units and must wrap: the last lies lower on the screen, which
    /// means a smaller y. The window is asked to be 900 units high on a screen of 640. Its `Area`
    /// keeps that height, yet the scroll view gives way so that "foot" stays within 60 pixels of
    /// the bottom edge.
    /// </summary>
    [Fact]
    public void LongTextsAndManyTabsDoNotWidenAWindowAndAHighOneIsShownAsFits()
    {
        string[] tabs = [.. Enumerable.Range(0, 9).Select(i => $"long tab {i}")];
        var offset = Vector2.Zero;
        _tools.Area = new Rect(5, 5, 200, 900);
        _tools.Draw = () =>
        {
            Host.Gui.Tabs(0, tabs);
            Host.Gui.TextField(new string('x', 100), 100);
            using (Host.Gui.Column())
            using (Host.Gui.Scroll(ref offset))
                Host.Gui.Label("list");
            Host.Gui.Label("foot");
        };
        Step(2);
        Assert.Equal(new Rect(5, 5, 200, 900), _tools.Area);
        Assert.True(At("long tab 8").Y < At("long tab 0").Y);
        Assert.InRange(At("foot").Y, 0, 60);
    }

    /// <summary>
    /// The first Escape ends the typing and is kept from the game. Destroying the component while
    /// its field has the keys must release them by the next frame, or the game would get no more
    /// input from the keyboard.
    /// </summary>
    [Fact]
    public void EscapeLeavesATextFieldBeforeItIsTheGamesAndAClosedWindowKeepsNoKeys()
    {
        _tools.Draw = () => Host.Gui.TextField("12", 5);
        Step();
        Click("12");
        Host.Input.OnKey(Key.Escape, true);
        Assert.False(Host.Input.WentDown(Key.Escape));
        Step();
        Assert.False(Host.Gui.IsTyping);

        Click("12");
        _tools.DestroyNow();
        Step();
        Assert.False(Host.Gui.IsTyping);
    }

    /// <summary>
    /// Control and V go down and up again before the frame is stepped, so the paste must be noted
    /// when the key event arrives and not by asking what is held later. Of "3456" three characters
    /// fit beside "12".
    /// </summary>
    [Fact]
    public void APasteCountsThoughItsKeysAreUpBeforeTheFrame()
    {
        var text = "12";
        _tools.Draw = () => text = Host.Gui.TextField(text, 5);
        Step();
        Click("12");
        Host.Device.Clipboard = "3456";
        foreach (var isDown in (bool[])[true, false])
        {
            Host.Input.OnKey(Key.Control, isDown);
            Host.Input.OnKey(Key.V, isDown);
        }

        Step();
        Assert.Equal("12345", text);
    }

    /// <summary>
    /// Fails with the text's name if it is not in view, so a missing control does not show up as a
    /// click that went astray.
    /// </summary>
    private static Vector2 At(string text) => Host.Gui.Find(text) ?? throw new ArgumentException($"{text} is not seen");

    private static void Click(string text)
    {
        var position = At(text);
        Host.Input.OnPress(0, PointerButton.Left, position);
        Host.Input.OnRelease(0, PointerButton.Left, position);
        Step();
    }

    /// <summary>
    /// A window whose content a test supplies. `Count` is the tally the controls add to.
    /// </summary>
    private sealed class Tools : Component, IGuiHook
    {
        public int WindowId { get; set; }

        public int Count { get; set; }

        public Rect Area { get; set; } = new(5, 5, 200, 100);

        public Action Draw { get; set; } = () => { };

        /// <summary>
        /// The returned area is stored and passed in again on the next call; that is how dragging
        /// and growth last from frame to frame.
        /// </summary>
        public void OnGui()
        {
            Host.Gui.Scale = 2;
            Area = Host.Gui.Window(WindowId, Area, "tools", Draw);
        }
    }
}
