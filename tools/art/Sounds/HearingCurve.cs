namespace Tolvan.Content.Sounds;

/// <summary>Makes tones as strong as people hear them: more above 1.7 kHz, less of the lowest.</summary>
internal sealed class HearingCurve
{
    private const double HighPitch = 1681.974;
    private const double HighGain = 3.99984; // dB
    private const double HighWidth = 0.707175;
    private const double LowPitch = 38.13547;
    private const double LowWidth = 0.500327;

    private readonly Filter _high;
    private readonly Filter _low;

    /// <summary>The standard lists filters for 48 kHz; these are the curves behind them, for any rate.</summary>
    public HearingCurve(int rate)
    {
        var pace = Math.Tan(Math.PI * HighPitch / rate);
        var gain = Math.Pow(10, HighGain / 20);
        var bend = Math.Sqrt(gain) * pace / HighWidth;
        _high = new Filter(
            pace, HighWidth, gain + bend + pace * pace, 2 * (pace * pace - gain), gain - bend + pace * pace);
        pace = Math.Tan(Math.PI * LowPitch / rate);
        var whole = 1 + pace / LowWidth + pace * pace;
        _low = new Filter(pace, LowWidth, whole, -2 * whole, whole);
    }

    public double Weigh(double value) => _low.Pass(_high.Pass(value));

    /// <summary>Of the second order: the last three numbers weigh the newest value and the two before it.</summary>
    private sealed class Filter(double pace, double width, double now, double last, double before)
    {
        private readonly double _whole = 1 + pace / width + pace * pace;
        private double _next;
        private double _afterNext;

        public double Pass(double value)
        {
            var passed = (now * value + _next) / _whole;
            _next = last * value - 2 * (pace * pace - 1) * passed + _afterNext;
            _afterNext = before * value - (1 - pace / width + pace * pace) * passed;
            return passed;
        }
    }
}
