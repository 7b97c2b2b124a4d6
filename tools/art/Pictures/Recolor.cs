using System.Numerics;
using System.Text.RegularExpressions;

namespace Tolvan.Content.Pictures;

/// <summary>
/// Redraws a picture with other ramps: each colour near one of the old ramps moves to the same place on the new one.
/// </summary>
/// <param name="name">Tells two of them apart, like "violet:leaf".</param>
internal sealed partial class Recolor(string name, (Vector3[] From, Vector3[] To)[] ramps)
{
    /// <summary>In steps of 0 to 255. Eyes, faces and gleams of other things lie farther away.</summary>
    private const float Near = 10;

    public string Name => name;

    public string Apply(string svg) => HexColor().Replace(svg, match =>
    {
        var color = Apply(Ramps.ParseColor(match.Groups[1].Value)!.Value);
        return $"#{(int)MathF.Round(color.X):x2}{(int)MathF.Round(color.Y):x2}{(int)MathF.Round(color.Z):x2}";
    });

    private Vector3 Apply(Vector3 color)
    {
        var nearest = (Distance: Near, Color: color);
        foreach (var (from, to) in ramps)
            for (var i = 1; i < from.Length; i++)
            {
                var way = from[i] - from[i - 1];
                var t = Math.Clamp(Vector3.Dot(color - from[i - 1], way) / way.LengthSquared(), 0, 1);
                var distance = Vector3.Distance(color, from[i - 1] + way * t);
                if (distance < nearest.Distance)
                    nearest = (distance, Vector3.Lerp(to[i - 1], to[i], t));
            }
        return nearest.Color;
    }

    [GeneratedRegex("#([0-9a-fA-F]{6})\\b")]
    private static partial Regex HexColor();
}
