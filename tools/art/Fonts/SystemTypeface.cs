using SkiaSharp;

namespace Tolvan.Content.Fonts;

internal static class SystemTypeface
{
    /// <summary>
    /// Null when this machine has none with all these letters. Not to be disposed: pictures with text share it.
    /// </summary>
    public static SKTypeface? Find(string letters)
    {
        var fonts = SKFontManager.Default;
        foreach (var family in letters == "" ? [] : fonts.FontFamilies)
        {
            var typeface = fonts.MatchFamily(family);
            using var font = new SKFont(typeface);
            if (font.ContainsGlyphs(letters))
                return typeface;
        }

        return null;
    }
}
