namespace Tolvan.Desktop.Tests;

public class FramePacerTests
{
    private const int Wanted = 60;

    [Theory]
    [InlineData(50, 1)]
    [InlineData(59.94, 1)]
    [InlineData(60, 1)]
    [InlineData(72, 1)]
    [InlineData(75, 1)]
    [InlineData(85, 1)]
    [InlineData(90, 1)]
    [InlineData(100, 1)]
    [InlineData(119.88, 2)]
    [InlineData(120, 2)]
    [InlineData(144, 2)]
    [InlineData(165, 2)]
    [InlineData(180, 3)]
    [InlineData(240, 4)]
    [InlineData(360, 6)]
    [InlineData(60, 2, 30)]
    [InlineData(144, 4, 30)]
    public void EveryFrameLastsEquallyLong(double rate, int beats, int wanted = Wanted)
    {
        var display = new SimulatedDisplay(rate);
        var frames = display.Run(new FramePacer(display), wanted, 1000);
        Assert.All(frames, seconds => Assert.Equal(beats / rate, seconds, 6));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(32)]
    [InlineData(60)]
    [InlineData(144)]
    public void WhereSwappingDoesNotWaitTheClockHoldsTheRate(int told)
    {
        var display = new SimulatedDisplay(told) { Waits = false };
        var frames = display.Run(new FramePacer(display), Wanted, 1000);
        Assert.InRange(1 / frames.Average(), 59, 73);
        Assert.All(frames, static seconds => Assert.InRange(seconds, 0.01, 0.021));
    }

    [Fact]
    public void ALateFrameIsNeverMadeUpFor()
    {
        var display = new SimulatedDisplay(144) { Waits = false };
        var pacer = new FramePacer(display);
        display.Run(pacer, Wanted, 100);
        display.Pass(0.5);
        Assert.All(display.Run(pacer, Wanted, 100)[1..], static seconds => Assert.InRange(seconds, 0.009, 0.018));
    }

    [Fact]
    public void OnAnotherDisplayItFollowsTheNewBeat()
    {
        var display = new SimulatedDisplay(144);
        var pacer = new FramePacer(display);
        display.Run(pacer, Wanted, 100);
        display.TrueRate = 75;
        Assert.All(display.Run(pacer, Wanted, 100)[2..], static seconds => Assert.Equal(1 / 75.0, seconds, 6));
    }

    /// <summary>Time passes only by work, by sleep and by waiting for the next picture.</summary>
    private sealed class SimulatedDisplay(double rate) : IDisplayBeat
    {
        private readonly Random _random = new(1);
        private int _interval;
        private double _lastBeat;

        public double TrueRate { get; set; } = rate;

        public bool Waits { get; init; } = true;

        public double Seconds { get; private set; }

        public int Rate => (int)TrueRate;

        public void SetSwapInterval(int beats) => _interval = beats;

        public void Nap() => Pass(0.001 + _random.NextDouble() * 0.0002);

        public void Pass(double seconds) => Seconds += seconds;

        /// <returns>How long each frame was seen.</returns>
        public double[] Run(FramePacer pacer, int wanted, int count)
        {
            var frames = new double[count];
            for (var i = -1; i < count; i++)
            {
                var last = Waits ? _lastBeat / TrueRate : Seconds;
                pacer.Wait(wanted);
                Pass(0.001 + _random.NextDouble() * 0.002);
                Swap();
                if (i >= 0)
                    frames[i] = Seconds - last;
            }

            return frames;
        }

        private void Swap()
        {
            if (!Waits)
                return;
            _lastBeat = Math.Max(_lastBeat + _interval, Math.Ceiling(Seconds * TrueRate));
            Seconds = _lastBeat / TrueRate;
        }
    }
}
