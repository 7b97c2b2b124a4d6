/*
 * Checks a button's ways of reporting a click, a slider's clamping and the damped spring in
 * Scalar. The widgets are driven directly, by calling the click handler or setting the value, so
 * no test here steps a frame.
 */
namespace Tolvan.Engine.Tests;

public class WidgetTests : UiTest
{
    [Fact]
    public void AButtonCallsCodeAndLayoutAndOneBrokenListenerStopsNobody()
    {
        var button = Box("Button", 100, 50).Add<Button>();
        var switcher = button.Object.Add<Switcher>();
        button.Target = button.Object;
        button.Call = nameof(Switcher.Toggle);
        var clicks = 0;
        // Added first on purpose: the counting listener and the call to Toggle have to come
        // through although this one throws.
        button.Clicked += () => throw new InvalidOperationException();
        button.Clicked += () => clicks++;
        button.OnPointerClick(new PointerEvent());
        Assert.Equal((1, 1), (clicks, switcher.Calls));

        button.Interactable = false;
        button.OnPointerClick(new PointerEvent());
        button.Interactable = true;
        button.RemoveListeners();
        button.OnPointerClick(new PointerEvent());
        // The click while not interactable counted nowhere. RemoveListeners drops those added in
        // code, but the call set by name stays, so only Toggle ran again.
        Assert.Equal((1, 2), (clicks, switcher.Calls));
    }

    [Theory]
    [InlineData(0.25f, 50)]
    [InlineData(3, 200)]
    [InlineData(float.NaN, 0)]
    public void ASliderShowsAnyQuotient(float value, float width)
    {
        var box = Box("Slider", 200, 20);
        var (bar, knob) = (Box("Bar", 0, 0, box).Rect!, Box("Knob", 30, 30, box).Rect!);
        bar.Stretch();
        var slider = box.Add<Slider>();
        (slider.Bar, slider.Handle, slider.Value) = (bar, knob, value);
        Assert.Equal(width, bar.Size.X);
        // The knob sits at the bar's end, counted from the centre of a box 200 wide: 50 - 100 =
        // -50 for a quarter.
        Assert.Equal(width - 100, knob.Object.LocalPosition.X);
    }

    [Fact]
    public void ADampedSpringSettlesWithoutPassingItsTarget()
    {
        var (place, velocity) = (100f, 0f);
        // One second in all, ten times the smoothing time of 0.1.
        for (var i = 0; i < 60; i++)
        {
            place = Scalar.SmoothDamp(place, 0, ref velocity, 0.1f, 1f / 60);
            Assert.InRange(place, 0, 100);
        }

        Assert.True(Scalar.IsNear(place, 0));
        Assert.False(Scalar.IsNear(1, 1.001f));
    }

    private sealed class Switcher : Component
    {
        public int Calls { get; private set; }

        public void Toggle() => Calls++;
    }
}
