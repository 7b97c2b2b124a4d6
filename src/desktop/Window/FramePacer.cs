using System.Diagnostics;

namespace Tolvan.Desktop;

/// <summary>
/// Holds the frame rate on displays that are faster. The display's own beat is left to lead where it is near the
/// rate; a late frame is never made up for.
/// </summary>
internal sealed class FramePacer
{
    private const double Early = 0.004;

    private readonly Stopwatch _clock = Stopwatch.StartNew();
    private double _due;

    public void Wait(int framesPerSecond)
    {
        while (_clock.Elapsed.TotalSeconds < _due - Early)
            Thread.Sleep(1);
        _due = Math.Max(_due, _clock.Elapsed.TotalSeconds) + 1.0 / framesPerSecond;
    }
}
