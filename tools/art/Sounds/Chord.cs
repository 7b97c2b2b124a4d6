namespace Tolvan.Content.Sounds;

/// <summary>Half-tones from the lowest C on, root first.</summary>
internal sealed record Chord(int Root, int[] Steps)
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["add9"] = [0, 4, 7, 14],
        ["sus4"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
    };

    /// <summary>"C", "F#m7", "Bbmaj7".</summary>
    public static Chord? Read(string name)
    {
        var length = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        return name.Length >= length && Note.ReadPitch(name[..length] + "0") is { } root
            && Kinds.TryGetValue(name[length..], out var steps)
            ? new Chord((int)root, steps)
            : null;
    }

    /// <summary>Its n-th tone, counted from 1; they go on an octave higher.</summary>
    public float Tone(int n, int octave) =>
        Root + 12 * (octave + (n - 1) / Steps.Length) + Steps[(n - 1) % Steps.Length];

    /// <summary>Its n-th tone from a pitch upwards, as a hand that stays where it is finds them.</summary>
    public float ToneAbove(int n, float pitch)
    {
        while (!Array.Exists(Steps, step => (pitch - Root - step) % 12 == 0) || --n > 0)
            pitch++;
        return pitch;
    }
}
