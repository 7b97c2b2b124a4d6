/*
 * Reads named rows of colours into vectors from 0 to 255, the same steps in which Recolor measures
 * and writes them.
 */
using System.Globalization;
using System.Numerics;
using Tolvan.Content.Building;

namespace Tolvan.Content.Pictures;

/// <summary>The palette's ramps by name, each from its gleam to its outline.</summary>
internal sealed class Ramps
{
    public const string Folder = "palette";

    private readonly Dictionary<string, Vector3[]> _ramps = [];

    public IEnumerable<string> Names => _ramps.Keys;

    public static Ramps Read(string contentFolder, Report report)
    {
        var ramps = new Ramps();
        // A ramp needs two tones, because Recolor works on the stretch between neighbours. A name
        // that comes twice keeps its last ramp, and a bad line is reported and left out.
        foreach (var line in SourceFile.All(contentFolder, Folder, "ramps.txt").SelectMany(TextLine.Read))
            if (line.Words is [var name, .. var tones] && tones.Length > 1
                && tones.All(tone => ParseColor(tone) is not null))
                ramps._ramps[name] = [.. tones.Select(tone => ParseColor(tone)!.Value)];
            else
                report.Error(
                    line.Place,
                    "a name and its colours wanted, from gleam to outline, such as leaf dcffb0 45c566 17503c");
        return ramps;
    }

    /// <summary>
    /// "45c566" becomes 69, 197, 102; text of any other length gives null.
    /// </summary>
    public static Vector3? ParseColor(string text) =>
        text.Length == 6 && int.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value)
            ? new Vector3(value >> 16, value >> 8 & 0xff, value & 0xff)
            : null;

    public Vector3[]? Find(string name) => _ramps.GetValueOrDefault(name);
}
