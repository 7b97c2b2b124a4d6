using Tolvan.Engine;

namespace Tolvan.Content.Sounds;

/// <summary>How loud people hear it, after ITU-R BS.1770, in LUFS.</summary>
internal sealed class LoudnessMeter(int rate)
{
    private const double Silence = -70;

    /// <summary>What is so much softer than the rest counts as a pause.</summary>
    private const double Pause = 10;

    private const int StepsPerSecond = 10;
    private const int StepsPerMoment = 4;

    private readonly HearingCurve _left = new(rate);
    private readonly HearingCurve _right = new(rate);
    private readonly List<double> _steps = [];
    private double _power;
    private int _frames;

    /// <summary>The whole without its pauses.</summary>
    public double Average => ToLoudness(PowerAbove(ToLoudness(PowerAbove(Silence)) - Pause));

    /// <summary>Of 0.4 seconds each, one every 0.1 seconds.</summary>
    public IEnumerable<double> Moments => Powers.Select(ToLoudness);

    private IEnumerable<double> Powers =>
        Enumerable.Range(0, Math.Max(0, _steps.Count - StepsPerMoment + 1))
            .Select(start => _steps.Slice(start, StepsPerMoment).Average());

    /// <summary>Of the loudest take, at the event's own level.</summary>
    public static double Measure(SoundEvent sound) =>
        sound.Takes.Max(take => Measure([.. take.Select(ReadPairs)], take[0].Rate, sound.Loops))
        + 20 * Math.Log10(sound.Level);

    /// <summary>A tune as a whole, else the loudest moment.</summary>
    public static double Measure(IReadOnlyList<Recording> take, bool loops) =>
        Measure([.. take.Select(static part => part.ToPairs())], take[0].Rate, loops);

    /// <summary>Goes on from what it has heard.</summary>
    /// <param name="pairs">Left and right in -1..1.</param>
    public void Listen(ReadOnlySpan<float> pairs)
    {
        for (var i = 0; i < pairs.Length; i += 2)
        {
            var (left, right) = (_left.Weigh(pairs[i]), _right.Weigh(pairs[i + 1]));
            _power += left * left + right * right;
            if (++_frames < rate / StepsPerSecond)
                continue;
            _steps.Add(_power / _frames);
            (_power, _frames) = (0, 0);
        }
    }

    private static double Measure(float[][] parts, int rate, bool loops)
    {
        var meter = new LoudnessMeter(rate);
        if (loops)
        {
            meter.Listen(Sum(parts));
            return meter.Average;
        }

        meter.Listen(parts[0]);
        meter.Listen(new float[2 * rate * StepsPerMoment / StepsPerSecond]);
        return meter.Moments.Max();
    }

    /// <summary>All parts together, while the longest goes round once.</summary>
    private static float[] Sum(float[][] parts)
    {
        var sum = new float[parts.Max(static part => part.Length)];
        foreach (var part in parts)
            for (var i = 0; i < sum.Length; i++)
                sum[i] += part[i % part.Length];
        return sum;
    }

    private static float[] ReadPairs(SoundSample sample) =>
        Array.ConvertAll(sample.ReadPcm(), static value => value / -(float)short.MinValue);

    private double PowerAbove(double loudness) =>
        Powers.Where(power => ToLoudness(power) > loudness).DefaultIfEmpty().Average();

    private static double ToLoudness(double power) => Math.Max(Silence, 10 * Math.Log10(power) - 0.691);
}
