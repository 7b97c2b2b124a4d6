using System.Globalization;

namespace Tolvan.Content.Sounds;

/// <summary>How a voice plays its steps.</summary>
/// <param name="Step">Beats from one to the next.</param>
/// <param name="At">The beat of the first.</param>
/// <param name="Times">How often it plays them; 0 goes on to the end of a loop.</param>
/// <param name="Above">Chords turn so that their numbers begin here; 0 begins at their root.</param>
internal readonly record struct Options(
    float Step, float At, int Times, int Octave, float Above, float Level, float Pan)
{
    public static Options? Read(string[] words)
    {
        var options = new Options(1, 0, 0, 4, 0, 1, 0);
        for (var i = 0; i < words.Length; i += 2)
        {
            if (i + 1 == words.Length
                || (words[i] == "above" ? Note.ReadPitch(words[i + 1]) : ReadNumber(words[i + 1])) is not { } number)
                return null;
            switch (words[i])
            {
                case "step" when number > 0: options = options with { Step = number }; break;
                case "at": options = options with { At = number }; break;
                case "times" when number >= 1: options = options with { Times = (int)number }; break;
                case "octave": options = options with { Octave = (int)number }; break;
                case "above": options = options with { Above = number }; break;
                case "level": options = options with { Level = number }; break;
                case "pan": options = options with { Pan = number }; break;
                default: return null;
            }
        }
        return options;
    }

    /// <summary>"2", ".5" or "1/3".</summary>
    public static float? ReadNumber(string text)
    {
        var slash = text.IndexOf('/');
        var below = 1f;
        if (slash >= 0
            && !(float.TryParse(text.AsSpan(slash + 1), CultureInfo.InvariantCulture, out below) && below > 0))
            return null;
        return float.TryParse(slash < 0 ? text : text.AsSpan(0, slash), CultureInfo.InvariantCulture, out var above)
            ? above / below
            : null;
    }
}
