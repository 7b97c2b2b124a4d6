namespace Tolvan.Content.Sounds;

/// <param name="Pitch">Half-tones, 69 is the A of 440 Hz.</param>
/// <param name="Start">Seconds.</param>
/// <param name="Pan">-1 left, 1 right.</param>
internal readonly record struct Note(float Pitch, float Start, float Seconds, float Level, float Pan)
{
    private const string Names = "C D EF G A B";

    public float Frequency => 440 * MathF.Pow(2, (Pitch - 69) / 12);

    /// <summary>"C4", "F#5" or "Bb3".</summary>
    public static float? ReadPitch(string name)
    {
        var step = name.Length < 2 ? -1 : Names.IndexOf(name[0]);
        var sign = name.Length > 2 ? name[1] switch { '#' => 1, 'b' => -1, _ => 99 } : 0;
        return step < 0 || name[0] == ' ' || sign == 99 || !char.IsAsciiDigit(name[^1])
            ? null
            : 12 * (name[^1] - '0' + 1) + step + sign;
    }
}
