/*
 * Adds echo to a finished mix, in place. Both sides hear the same middle signal, but each through
 * delays of its own length. Feed runs the long delays side by side and sums them into one echo,
 * which Blur then passes through the short ones in turn. The recording doesn't grow, so the caller
 * must leave Tail seconds at its end.
 */
namespace Tolvan.Content.Sounds;

/// <summary>The echo of a small wooden room: eight delays that feed themselves, then four that blur.</summary>
internal static class Room
{
    /// <summary>Seconds until it is silent.</summary>
    public const float Tail = 1.5f;

    /// <summary>
    /// In frames, so the rate sets the time: 809 are 25 ms at 32000 and 34 ms at 24000.
    /// </summary>
    private static readonly int[] Delays = [809, 863, 929, 983, 1033, 1087, 1129, 1171];
    private static readonly int[] Blurs = [401, 317, 247, 163];

    public static void Add(Recording recording, float share)
    {
        if (share <= 0)
            return;
        var source = new float[recording.Frames];
        for (var i = 0; i < source.Length; i++)
            source[i] = (recording.Left[i] + recording.Right[i]) * 0.5f;
        Add(source, recording.Left, share, 0);
        // Delays 23 frames longer make the right echo differ from the left, which gives it width.
        Add(source, recording.Right, share, 23);
    }

    private static void Add(float[] source, float[] target, float share, int spread)
    {
        var echo = new float[source.Length];
        foreach (var delay in Delays)
            Feed(source, echo, delay + spread);
        foreach (var blur in Blurs)
            Blur(echo, blur + spread);
        for (var i = 0; i < target.Length; i++)
            target[i] += echo[i] * share * 0.08f;
    }

    /// <summary>High tones die first, as in every room with curtains.</summary>
    private static void Feed(float[] source, float[] echo, int delay)
    {
        var line = new float[delay];
        var soft = 0f;
        for (int i = 0, at = 0; i < source.Length; i++, at = at + 1 == delay ? 0 : at + 1)
        {
            // This was written one full delay ago and must be read before it is replaced. The
            // weights 0.65 and 0.35 add up to 1, so at most 0.8 of it returns and the echo dies
            // away.
            var heard = line[at];
            soft = heard * 0.65f + soft * 0.35f;
            line[at] = source[i] + soft * 0.8f;
            echo[i] += heard;
        }
    }

    private static void Blur(float[] echo, int delay)
    {
        var line = new float[delay];
        for (int i = 0, at = 0; i < echo.Length; i++, at = at + 1 == delay ? 0 : at + 1)
        {
            var heard = line[at];
            // Needs echo[i] as it came in, so it must stay before the line that overwrites it.
            line[at] = echo[i] + heard * 0.5f;
            echo[i] = heard - echo[i];
        }
    }
}
