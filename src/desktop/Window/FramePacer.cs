namespace Tolvan.Desktop;

/// <summary>
/// Gives each frame equally many beats of the display, as few as the wanted rate allows. Where swapping doesn't wait
/// for them, the clock holds the rate. A late frame is never made up for.
/// </summary>
internal sealed class FramePacer(IDisplayBeat display)
{
    private const double Early = 0.004;

    private double _due;
    private int _beats;

    /// <summary>Nobody has waited for the next frame in time.</summary>
    public bool IsDue => display.Seconds >= _due - Early;

    public void Wait(int framesPerSecond)
    {
        var rate = (double)display.Rate;
        var beats = Math.Max(1, (int)(rate / framesPerSecond + 0.1)); // whole rates: 59 stands for 59.94
        if (beats != _beats)
            display.SetSwapInterval(_beats = beats);
        while (!IsDue)
            display.Nap();
        // Slightly too fast for the display, so that it leads. Remote desktops tell rates of 0, 1 or 32.
        _due = Math.Max(_due, display.Seconds) + 1 / Math.Max(framesPerSecond, (rate + 1) / beats);
    }
}
