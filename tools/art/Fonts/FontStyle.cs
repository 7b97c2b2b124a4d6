using System.Globalization;
using SkiaSharp;
using Tolvan.Content.Building;
using Tolvan.Engine;

namespace Tolvan.Content.Fonts;

/// <param name="Drop">How far the outline is repeated below, at size 100.</param>
internal sealed record FontStyle(
    string Name, string Alias, Coat Face, Color FaceColor, Color OutlineColor, float Outline, float Drop)
{
    /// <summary>
    /// Null when the line is no style: name, alias, fill, outline and, when there is one, its width and drop.
    /// </summary>
    public static FontStyle? Read(TextLine line)
    {
        if (line.Words is not [var name, var alias, var fill, var outline, .. var sizes])
            return null;
        var numbers = new float[2];
        for (var i = 0; i < sizes.Length; i++)
            if (i > 1 || !float.TryParse(sizes[i], CultureInfo.InvariantCulture, out numbers[i]))
                return null;
        var outlineColor = default(Color);
        if (outline != "-" && !Color.TryParse(outline, out outlineColor))
            return null;
        var colors = fill.Split('/');
        if (!Color.TryParse(colors[0], out var top) || !Color.TryParse(colors[^1], out _) || colors.Length > 2)
            return null;
        var (face, faceColor) = colors.Length == 1
            ? (Coat.Letters, top)
            : (new Coat(0, SKColor.Parse(colors[0]), SKColor.Parse(colors[1])), Color.White);
        return new FontStyle(name, alias == "-" ? "" : alias, face, faceColor, outlineColor, numbers[0], numbers[1]);
    }
}
