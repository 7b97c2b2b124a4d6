/*
 * Holds the two channels as floats, which may go beyond 1 until Scale brings them down. Add and
 * Scale change the recording itself, while Fold and Trim return a new one. Studio mixes voices
 * with Add, ends with Fold or Trim, then scales and converts with ToPcm.
 */
namespace Tolvan.Content.Sounds;

/// <summary>Sound in two channels while it is mixed.</summary>
/// <param name="rate">Frames a second.</param>
internal sealed class Recording(int rate, int frames)
{
    public int Rate => rate;

    public float[] Left { get; } = new float[frames];

    public float[] Right { get; } = new float[frames];

    public int Frames => Left.Length;

    public float Peak => Math.Max(Left.Max(Math.Abs), Right.Max(Math.Abs));

    public void Add(Recording other)
    {
        // The other one needs at least as many frames; what it has beyond them is ignored.
        for (var i = 0; i < Frames; i++)
            (Left[i], Right[i]) = (Left[i] + other.Left[i], Right[i] + other.Right[i]);
    }

    public void Scale(float factor)
    {
        for (var i = 0; i < Frames; i++)
            (Left[i], Right[i]) = (Left[i] * factor, Right[i] * factor);
    }

    /// <summary>A loop: what rings on after its end sounds at its beginning.</summary>
    public Recording Fold(int frames)
    {
        var folded = new Recording(rate, frames);
        for (var i = 0; i < Frames; i++)
        {
            // Adds, since several rounds can meet: with 100 frames, frame 230 lands on 30.
            folded.Left[i % frames] += Left[i];
            folded.Right[i % frames] += Right[i];
        }
        return folded;
    }

    /// <summary>Without the silence at the end, and faded there.</summary>
    public Recording Trim()
    {
        // This is 60 dB below the peak. In total silence it is 0, nothing lies below it, and the
        // length stays.
        var threshold = Peak / 1000;
        var end = Frames;
        while (end > 1 && Math.Abs(Left[end - 1]) < threshold && Math.Abs(Right[end - 1]) < threshold)
            end--;
        var trimmed = new Recording(rate, end);
        // Fades over 20 ms, 640 frames at a rate of 32000, down to exactly 0 in the last frame.
        var fade = Math.Min(end, Rate / 50);
        for (var i = 0; i < end; i++)
        {
            var level = Math.Min(1, (float)(end - 1 - i) / fade);
            (trimmed.Left[i], trimmed.Right[i]) = (Left[i] * level, Right[i] * level);
        }
        return trimmed;
    }

    /// <summary>Left and right.</summary>
    public float[] ToPairs()
    {
        var pairs = new float[2 * Frames];
        for (var i = 0; i < Frames; i++)
            (pairs[2 * i], pairs[2 * i + 1]) = (Left[i], Right[i]);
        return pairs;
    }

    /// <summary>
    /// Values must lie within -1..1 by now, as the cast doesn't clip.
    /// </summary>
    public short[] ToPcm() =>
        Array.ConvertAll(ToPairs(), static value => (short)MathF.Round(value * short.MaxValue));
}
