/*
 * Checks that callbacks bound through EventHelper hear the pointer and key events of a widget.
 * PointerTest supplies the pointer, and callbacks note their calls in _calls, whose order is
 * compared. Down, drag, up and click arrive with the pointer itself, whereas ClickAnim and
 * ClickTap wait for their press feedback, so those tests have to let time pass with Step before
 * they look.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoFramework.Tests.Game;

public class EventSystemTests : PointerTest
{
    private readonly SceneObject _button;
    private readonly List<string> _calls = [];

    public EventSystemTests() => _button = Widget("Button", new Vector2(200));

    [Fact]
    public void EachKindCallsItsCallbacksInOrderDataFirst()
    {
        foreach (var type in Enum.GetValues<EventSystemType>())
        {
            // The plain callback is bound first, yet the one with data is expected first: the
            // order between the two kinds is fixed and doesn't follow the binding.
            EventHelper.AddEvent(_button, () => _calls.Add($"{type}"), type);
            EventHelper.AddEvent(_button, data => _calls.Add($"{type} {data.Sender?.Name} {data.Delta.X}"), type);
        }

        Press(300, 640);
        // Moving by 20 begins the drag and already counts as its first part; the release at 325
        // adds the last 5. Up and Click still come before EndDrag.
        Move(320, 640);
        Release(325, 640);
        Step(0.1f);
        Assert.Equal(
            [
                "Down Button 0", "Down",
                "BeginDrag Button 20", "BeginDrag", "Drag Button 20", "Drag", "Drag Button 5", "Drag",
                "Up Button 0", "Up", "Click Button 0", "Click", "EndDrag Button 0", "EndDrag",
                "ClickAnim Button 0", "ClickAnim", "ClickTap Button 0", "ClickTap",
            ],
            _calls);
    }

    [Fact]
    public void ACallbackBoundTwiceRunsTwiceUntilItIsRemoved()
    {
        EventHelper.AddEvent(_button, Note);
        EventHelper.AddEvent(_button, Note);
        EventHelper.AddEvent(_button, data => _calls.Add("data"));
        Tap();
        // Takes away one of the two bindings, so the next tap notes "plain" once. Removing null
        // below changes nothing.
        EventHelper.RemoveEvent(_button, Note);
        Tap();
        EventHelper.RemoveEvent(_button, (Action?)null);
        Tap();
        Assert.Equal(["data", "plain", "plain", "data", "plain", "data"], _calls);

        void Note() => _calls.Add("plain");
    }

    [Fact]
    public void ClearingTakesTheHandlersOffAndLeavesALonePressFeedback()
    {
        var child = new SceneObject("Child", _button);
        EventHelper.AddEventToChild(_button, "Child", () => { }, EventSystemType.ClickTap);
        // A child that doesn't exist is passed over without an exception.
        EventHelper.AddEventToChild(_button, "Nobody", () => { });
        EventHelper.AddEvent(_button, () => { }, EventSystemType.Drag);
        EventHelper.RemoveEvent(_button, () => { }, EventSystemType.ClickAnim);
        Assert.Equal(2, _button.Components.OfType<EventSystemBaseHandler>().Count());
        EventHelper.RemoveAllEvent(_button, recursively: true);
        Assert.Null(_button.Get<EventSystemBaseHandler>());
        Assert.Null(child.Get<EventSystemBaseHandler>());

        // Put on directly and without callbacks, this component serves only as press feedback, so
        // clearing events has to leave it in place.
        _button.Add<EventSystemClickAnim>();
        EventHelper.RemoveAllEvent(_button, recursively: true);
        Assert.NotNull(_button.Get<EventSystemClickAnim>());
        EventHelper.ClearEvent(null, EventSystemType.Click);
    }

    /// <summary>
    /// The object starts at the scale 2. ClickAnim presses it to 2 * 1.05 by 2 * 0.9 and returns to
    /// 2; ClickTap shrinks it to 2 * 0.95 and comes to rest at 1.
    /// </summary>
    [Theory]
    [InlineData(EventSystemType.ClickAnim, 2.1f, 1.8f, 2, 2)]
    [InlineData(EventSystemType.ClickTap, 1.9f, 1.9f, 1, 1)]
    public void APressShowsAndTheClickFollowsItsFeedback(
        EventSystemType type, float x, float y, float restX, float restY)
    {
        _button.LocalScale = new Vector3(2, 2, 1);
        EventHelper.AddEvent(_button, () => _calls.Add("click"), type);
        Press(360, 640);
        Step(0.12f);
        Assert.Equal(new Vector3(x, y, 1), _button.LocalScale);
        Release(360, 640);
        Assert.Empty(_calls);
        Step(0.05f);
        // A new press while the feedback of the first still runs must neither swallow nor double
        // the click: 0.12 seconds after the release there is exactly one.
        Press(360, 640);
        Step(0.07f);
        Assert.Equal(["click"], _calls);
        Release(360, 640);
        Step(0.4f);
        Assert.Equal(new Vector3(restX, restY, 1), _button.LocalScale);
    }

    [Fact]
    public void SwitchedOffDuringAPressTheObjectIsAtRestAtOnce()
    {
        EventHelper.AddEvent(_button, () => _calls.Add("click"), EventSystemType.ClickAnim);
        Press(360, 640);
        _button.SetActive(false);
        Assert.Equal(Vector3.One, _button.LocalScale);
        // Time passing afterwards must not take the animation up again.
        Step(0.2f);
        Assert.Equal(Vector3.One, _button.LocalScale);
    }

    [Fact]
    public void HandlersClearedBeforeALateClickHearNothing()
    {
        EventHelper.AddEvent(_button, () => _calls.Add("click"), EventSystemType.ClickAnim);
        Tap();
        // The tap's click is still waiting for its feedback. Clearing has to cancel it, or a
        // callback would run after its removal.
        EventHelper.RemoveAllEvent(_button, recursively: true);
        Step(0.2f);
        Assert.Empty(_calls);
    }

    [Fact]
    public void EscapeCancelsWhatWasPressedLastAndHasNoData()
    {
        EventHelper.AddEvent(_button, data => _calls.Add(data is null ? "none" : "some"), EventSystemType.Cancel);
        // Nothing has been pressed yet, so there is no object to cancel.
        Escape();
        Assert.Empty(_calls);
        Tap();
        Escape();
        Assert.Equal(["none"], _calls);
        // A tap beside the button takes its place as the last press, so the next Escape doesn't
        // reach it.
        Tap(10, 10);
        Escape();
        Assert.Single(_calls);

        static void Escape()
        {
            // The key stays down across a step, so that the step sees it pressed.
            Host.Input.OnKey(Key.Escape, true);
            Step();
            Host.Input.OnKey(Key.Escape, false);
        }
    }
}
