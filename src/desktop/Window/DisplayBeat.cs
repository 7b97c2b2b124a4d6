using System.Diagnostics;

namespace Tolvan.Desktop;

/// <summary>Of the display that shows most of the window.</summary>
internal sealed class DisplayBeat(nint window) : IDisplayBeat
{
    private readonly Stopwatch _clock = Stopwatch.StartNew();

    public double Seconds => _clock.Elapsed.TotalSeconds;

    /// <summary>Asked anew each time: a laptop may change it with the plug.</summary>
    public int Rate => DisplayQuery.ReadRate(window);

    public void SetSwapInterval(int beats) => _ = Sdl.SetSwapInterval(beats);

    public void Nap() => Thread.Sleep(1);
}
