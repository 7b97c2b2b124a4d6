using System.Diagnostics;

namespace Tolvan.Desktop;

/// <summary>Of the display that shows most of the window.</summary>
internal sealed class DisplayBeat(nint window) : IDisplayBeat
{
    private readonly Stopwatch _clock = Stopwatch.StartNew();

    public double Seconds => _clock.Elapsed.TotalSeconds;

    public int Rate { get; private set; } = DisplayQuery.ReadRate(window);

    public void SetSwapInterval(int beats) => _ = Sdl.SetSwapInterval(beats);

    public void Nap() => Thread.Sleep(1);

    /// <summary>The window may have moved to another, or the player has set another rate.</summary>
    public void Refresh() => Rate = DisplayQuery.ReadRate(window);
}
