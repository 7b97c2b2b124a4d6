/*
 * Turns a folder's style lines into one bundle of fonts. Compile reads the styles, settles which
 * characters and coats are needed, and has Paint make one GlyphCut per size, in parallel. MakeCut
 * then builds each style's layers from those shared cuts, so styles differ in colours and offsets
 * while glyphs and kerning are common to them. Nothing is painted and no bundle is added once a
 * style line has been reported as an error.
 */
using System.Numerics;
using SkiaSharp;
using Tolvan.Content.Building;
using Tolvan.Content.Pictures;
using Tolvan.Engine;

namespace Tolvan.Content.Fonts;

/// <summary>Paints the letters once for each size and coat, and makes fonts of them.</summary>
internal sealed class FontCompiler(params float[] sizes) : ICompiler
{
    private const char Missing = '\u25a1';

    /// <summary>
    /// Beside the letters of Latin-1: dashes, quotes, dots, arrows, signs and the currencies of the store.
    /// </summary>
    private const string Extras =
        "\u2013\u2014\u2018\u2019\u201c\u201d\u2026\u2022\u2190\u2192\u2212\u221e\u2713" +
        "\u20ac\u20a9\u20b9\u20ba\u20bd\u20aa\u20ab\u0e3f";

    public void Compile(Job job)
    {
        var styles = StyleBook.Read(job.ContentFolder, job.Report, job.Folder);
        if (job.Report.HasErrors)
            return;

        var foreign = string.Concat(job.Files("*.letters").SelectMany(TextLine.Read).Select(line => line.Text));
        var lender = SystemTypeface.Find(foreign);
        using var typeface = new Typeface();
        using var font = typeface.At(100);
        // Distinct matters because Paint adds each character to a dictionary, where a second one
        // would throw. The foreign letters join only when some installed typeface has all of them;
        // otherwise they are left out altogether.
        var characters = Characters().Where(character => font.ContainsGlyph(character)).Append(Missing)
            .Concat(lender is null ? "" : foreign).Distinct().ToArray();
        // Coats compare by value, so two plain white styles with outline 6 need just two coats
        // here: the letters and one outline of 6.
        var coats = styles.SelectMany(style => new[] { style.Face, Coat.Around(style.Outline) }).Distinct().ToArray();
        var kerning = typeface.ReadKerning();
        // AsOrdered keeps the cuts in the order of the sizes. Each size gets a painter of its own,
        // while the typeface is shared between them.
        var cuts = sizes.AsParallel().AsOrdered().Select(size => Paint(typeface, lender, size, coats, characters))
            .ToArray();

        var bundle = job.AddBundle(job.Folder);
        foreach (var style in styles)
            bundle.Add(
                new Font(style.Name, [.. cuts.Select(cut => MakeCut(style, cut, kerning))]) { Alias = style.Alias });
    }

    private static IEnumerable<char> Characters()
    {
        for (var character = ' '; character <= '~'; character++)
            yield return character;
        for (var character = '\u00a0'; character <= '\u00ff'; character++)
            yield return character;
        foreach (var character in Extras)
            yield return character;
    }

    private static GlyphCut Paint(Typeface typeface, SKTypeface? lender, float size, Coat[] coats, char[] characters)
    {
        using var painter = new GlyphPainter(typeface.At(size), lender is null ? null : Typeface.At(lender, size));
        var glyphs = coats.ToDictionary(coat => coat, _ => new Dictionary<char, Glyph>());

        // A page of white letters alone takes a quarter of the room, and most colours are never seen at most sizes.
        foreach (var alike in coats.GroupBy(coat => (coat.Top, coat.Bottom)))
        {
            // Characters without a picture, such as the space, stay in the list with a clear
            // bitmap and an empty box. They still need a glyph for their advance, and the Zip
            // below pairs pictures and spots by position.
            var painted = alike.SelectMany(coat => characters
                .Select(character => (coat, character, Picture: painter.Paint(character, coat)))).ToArray();
            var spots = new PageSet($"font/{size}", levels: 1)
                .Place([.. painted.Select(item => item.Picture?.Bitmap ?? Bitmap.Clear)]);
            foreach (var ((coat, character, picture), spot) in painted.Zip(spots.Select(spot => spot!.Value)))
                glyphs[coat].Add(
                    character,
                    new Glyph(spot.Page.Texture, painter.Advance(character), picture?.Box ?? default, spot.Uv));
        }
        return new GlyphCut(size, painter.Ascent, painter.Descent, painter.LineHeight, glyphs);
    }

    private static FontCut MakeCut(FontStyle style, GlyphCut cut, IReadOnlyDictionary<(char, char), float> kerning)
    {
        var layers = new List<FontLayer>();
        // This must be the same coat that Compile asked for, or the lookup throws. With outline 0
        // it equals Coat.Letters, so the lookup works for styles without an outline too.
        var around = cut.Glyphs[Coat.Around(style.Outline)];
        // Layers are listed from back to front: drop, outline, face. Glyph boxes have y up, so the
        // drop is negative: 5 at size 40 gives an offset of -2.
        if (style.Drop > 0)
            layers.Add(new FontLayer(around)
            {
                Color = style.OutlineColor,
                Offset = new Vector2(0, -style.Drop * cut.Size / 100),
            });
        if (style.Outline > 0)
            layers.Add(new FontLayer(around) { Color = style.OutlineColor });
        layers.Add(new FontLayer(cut.Glyphs[style.Face]) { Color = style.FaceColor, IsFace = true });
        return new FontCut(cut.Size, cut.Ascent, cut.Descent, cut.LineHeight, [.. layers], kerning);
    }

    private sealed record GlyphCut(
        float Size, float Ascent, float Descent, float LineHeight, Dictionary<Coat, Dictionary<char, Glyph>> Glyphs);
}
