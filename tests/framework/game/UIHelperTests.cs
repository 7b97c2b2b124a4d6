/*
 * UIHelper's event, colour, visibility, sprite, coordinate and layer helpers are tried on one
 * window with one button in it. The constructor builds both widgets, the pointer methods tap the
 * button, and Note records a call in _calls. Callbacks for clicks on a Button arrive after a short
 * delay, so tests step time before they look, or leave the step out to show that a call was
 * immediate.
 */
using OrvoFramework.Core.Async.Task;
using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoFramework.Tests.Game;

public class UIHelperTests : PointerTest
{
    private readonly SceneObject _window;
    private readonly SceneObject _button;
    private readonly List<string> _calls = [];

    public UIHelperTests()
    {
        _window = Widget("Window", new Vector2(600));
        _button = Widget("Close Button", new Vector2(100), _window);
        _button.Add<Button>();
    }

    [Theory]
    [InlineData(EventSystemType.Click)]
    [InlineData(EventSystemType.ClickAnim)]
    public void AButtonCallsBackAMomentAfterTheClickUnlessItsWindowHasClosed(EventSystemType type)
    {
        UIHelper.AddClickEventToChild(_window, "Close Button", Note, null, type);
        Assert.Equal(type == EventSystemType.ClickAnim, _button.Get<EventSystemClickAnim>() is not null);
        Tap();
        Step(0.05f);
        // Nothing has arrived after 0.05, but by 0.15 in total the call is there.
        Assert.Empty(_calls);
        Step(0.1f);
        Assert.Equal(["call"], _calls);

        Tap();
        // The tap has already happened; removing the events must also cancel the callback that is
        // still waiting.
        UIHelper.RemoveAllEvent(_window, recursively: true);
        Step(0.2f);
        Assert.Equal(["call"], _calls);
    }

    [Fact]
    public void TheSoundPlaysAtTheClick()
    {
        var second = new SoundSample(100, 100, 0, static () => Stream.Null);
        var click = new SoundEvent("event:/ui/click", default, "bus:/Sfx", false, 0, 1, [[second]]);
        Host.Sound.Load(new SoundBank(new Dictionary<string, float>(), [click]));
        // The address ("ui", "Click") finds the event "event:/ui/click", so the name is matched in
        // lower case.
        UIHelper.AddClickEvent(_button, Note, new AssetUri("ui", "Click"));
        Press(360, 640);
        Assert.Empty(Host.Sound.Sounding);
        Release(360, 640);
        Assert.Same(click, Assert.Single(Host.Sound.Sounding).Event);
        // The sound starts with the release, while the callback is still being held back.
        Assert.Empty(_calls);
    }

    [Fact]
    public void WithoutAButtonOrForAnotherKindTheCallbackRunsAtOnce()
    {
        UIHelper.AddEvent(_button, Note, EventSystemType.Down);
        Press(360, 640);
        Release(360, 640);
        _button.Get<Button>()!.DestroyNow();
        UIHelper.AddClickEvent(_button, Note, null);
        Tap();
        // The first press gives one call. After the Button is gone, the tap gives two more, one
        // for down and one for click, without any step of time.
        Assert.Equal(["call", "call", "call"], _calls);
    }

    [Fact]
    public void ARemovalUndoesOneBindingWhicheverWayItWasMade()
    {
        foreach (var type in new[] { EventSystemType.Click, EventSystemType.Up, EventSystemType.ClickTap })
        {
            UIHelper.AddClickEventToChild(_window, "Close Button", Note, null, type);
            UIHelper.AddEventToChild(_window, "Close Button", Note, type);
            UIHelper.AddEvent(_button, Note, type);
            // Three bindings minus two removals must leave one call per tap, although a removal
            // need not use the method that made the binding.
            UIHelper.RemoveEventFromChild(_window, "Close Button", Note, type);
            UIHelper.RemoveEvent(_button, Note, type);
            _calls.Clear();
            Tap();
            Step(0.3f);
            Assert.Equal(["call"], _calls);
            UIHelper.RemoveEvent(_button, Note, type);
            Tap();
            Step(0.3f);
            // The list was not cleared, so the single entry is from the earlier tap and the second
            // tap added nothing.
            Assert.Equal(["call"], _calls);
        }

        // Removing from an object that has no events must not add a handler to it.
        UIHelper.RemoveEvent(_window, Note);
        Assert.Null(_window.Get<EventSystemBaseHandler>());
    }

    [Fact]
    public void GreyReachesEveryGraphicAndATintStopsWhereThereIsNone()
    {
        var group = new SceneObject("Group", _window);
        var icon = new SceneObject("Icon", group).Add<Image>();
        UIHelper.EnableGray(_window, true, recursively: true);
        UIHelper.ChangeColor(_window, Color.Black, recursively: true);
        Assert.Equal(Shading.Gray, icon.Material?.Shading);
        // Group has no graphic: grey passes through it to the icon, but the tint stops there and
        // the icon stays white.
        Assert.Equal((Color.Black, Color.White), (_button.Get<Graphic>()!.Color, icon.Color));
        UIHelper.EnableGray(icon, false);
        Assert.Null(icon.Material);
    }

    [Fact]
    public void AMissingChildIsOffAndChildrenAreGoneAfterTheFrame()
    {
        UIHelper.SetActive(_window, "Nobody", true);
        Assert.False(UIHelper.IsActive(_window, "Nobody"));
        _window.SetActive(false);
        // IsActive reads the child's own flag, so a hidden window does not make its button count
        // as inactive.
        Assert.True(UIHelper.IsActive(_window, "Close Button"));
        UIHelper.HideAllChildren(_window);
        Assert.False(UIHelper.IsActive(_window, "Close Button"));
        UIHelper.RemoveAllChildren(_window, recursively: true);
        // Removal takes effect with the next step, so until then the child can still be found.
        Assert.NotNull(UIHelper.FindChild(_window, "Close Button"));
        Step();
        Assert.Null(UIHelper.FindChild(_window, "Close Button"));
    }

    [Fact]
    public void ASpriteComesWhenItIsLoadedAndAMissingOneChangesNothing()
    {
        TaskManager.Startup(_window.Get<Graphic>()!);
        AssetManager.Startup();
        using var log = new LogLines();
        var icon = new SceneObject("Icon", _window).Add<Image>();
        UIHelper.ReplaceSprite(icon, true, new AssetUri("atlas/icon", "Gem"));
        UIHelper.ReplaceSprite(icon, true, new AssetUri("atlas/icon", "Nothing"));
        UIHelper.ReplaceSprite(icon, true, null);
        Step(0.5f);
        // The missing sprite and the null address came after Gem and left it in place; the image
        // also took the sprite's size.
        Assert.Equal(new Vector2(50, 40), icon.Sprite?.Size);
        Assert.Equal(new Vector2(50, 40), icon.Rect.Size);
        Assert.Equal("Warning: [Warning] can't load atlas/icon(nothing)", log[^1]);
    }

    [Fact]
    public void AWorldPointIsFoundInATurnedAndScaledWidget()
    {
        _window.LocalAngle = 90;
        _window.LocalScale = new Vector3(2, 2, 1);
        // Undoing the turn makes (1, 0) into (0, -1), undoing the scale halves it to (0, -0.5),
        // and 100 canvas units to a world unit give (0, -50). The depth of 50 plays no part.
        var place = UIHelper.WorldPosToCanvasPos(_window, new Vector3(1, 0, 50));
        Assert.Equal(0, place.X, 0.01f);
        Assert.Equal(-50, place.Y, 0.01f);
        // An object without a rect gives zero.
        Assert.Equal(Vector2.Zero, UIHelper.ScreenPosToCanvasPos(new SceneObject("Plain"), new Vector2(5, 5)));
    }

    [Fact]
    public void ALayerOfItsOwnSortsAndTakesPresses()
    {
        UIHelper.AddCanvasLayer(_button, 50);
        // A second call changes the order of the existing layer from 50 to 60 and must not fail.
        UIHelper.AddCanvasLayer(_button, 60);
        Assert.Equal(60, EngineHelper.GetSortingOrderUpper(_button));
        UIHelper.AddEvent(_button, _ => Note());
        Tap();
        Assert.Equal(["call"], _calls);
    }

    private void Note() => _calls.Add("call");
}
