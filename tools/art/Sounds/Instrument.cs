using System.Globalization;
using Tolvan.Content.Building;

namespace Tolvan.Content.Sounds;

/// <summary>
/// What a note sounds like: tones that die away each at its own pace, and a puff of noise. One line each:
/// <code>
/// instrument harp
///   tone 1 1 2.5        # times the note's pitch, level, seconds until it is gone
///   noise 2500 .2 .03   # pitch in Hz, level, seconds
///   attack .01          # seconds until it is there
///   release .2          # holds while the note lasts, then fades in that time; else it rings out
///   vibrato 5 .2        # times a second, half-tones
///   bend -12 .05        # begins so many half-tones off, seconds until it is right
///   wide 6              # two of each tone, so many hundredths of a half-tone apart, left and right
/// </code>
/// </summary>
internal sealed class Instrument
{
    public List<Tone> Tones { get; } = [];

    public List<Tone> Noises { get; } = [];

    public float Attack { get; private set; } = 0.002f;

    public float? Release { get; private set; }

    public (float Rate, float Depth) Vibrato { get; private set; }

    public (float HalfTones, float Seconds) Bend { get; private set; }

    public float Width { get; private set; }

    /// <summary>False when the line makes no sense.</summary>
    public bool Read(TextLine line)
    {
        var words = line.Words;
        var numbers = new float[words.Length - 1];
        for (var i = 0; i < numbers.Length; i++)
            if (!float.TryParse(words[i + 1], CultureInfo.InvariantCulture, out numbers[i]))
                return false;
        switch (words[0], numbers)
        {
            case ("tone", [var pitch, var level, var seconds]):
                Tones.Add(new Tone(pitch, level, seconds));
                return true;
            case ("noise", [var pitch, var level, var seconds]):
                Noises.Add(new Tone(pitch, level, seconds));
                return true;
            case ("attack", [var seconds]):
                Attack = seconds;
                return true;
            case ("release", [var seconds]):
                Release = seconds;
                return true;
            case ("vibrato", [var rate, var depth]):
                Vibrato = (rate, depth);
                return true;
            case ("bend", [var halfTones, var seconds]):
                Bend = (halfTones, seconds);
                return true;
            case ("wide", [var cents]):
                Width = cents;
                return true;
            default:
                return false;
        }
    }
}

/// <param name="Pitch">Times that of the note; of a noise in Hz.</param>
/// <param name="Seconds">Until it is a thousandth as loud.</param>
internal readonly record struct Tone(float Pitch, float Level, float Seconds);
