using SkiaSharp;

namespace Tolvan.Content.Fonts;

/// <summary>One way to paint the letters; styles that agree in it share the pictures.</summary>
/// <param name="Outline">How far it reaches around the letters, at size 100. 0 paints the letters themselves.</param>
/// <param name="Top">
/// Colour at the height of capitals, running into that of the baseline. White is tinted when drawn.
/// </param>
internal readonly record struct Coat(float Outline, SKColor Top, SKColor Bottom)
{
    public static readonly Coat Letters = new(0, SKColors.White, SKColors.White);

    public static Coat Around(float width) => new(width, SKColors.White, SKColors.White);
}
