/*
 * Writes fonts into the record stream of a bundle, each glyph set and kerning table only where it
 * first occurs. Later uses are just a number, which counts across all fonts of this writer.
 * FontReader mirrors each step, so both must change together.
 */
namespace Tolvan.Engine;

internal sealed class FontWriter(BinaryWriter output, Func<TexturePage, int> numberOf)
{
    private readonly List<object> _sets = [];
    private readonly List<object> _kernings = [];

    public void Write(Font font)
    {
        output.Write(font.Alias);
        output.Write(font.Cuts.Count);
        foreach (var cut in font.Cuts)
        {
            output.Write(cut.Size, cut.Ascent, cut.Descent, cut.LineHeight);
            WriteShared(_kernings, cut.KerningPairs, WriteKerning);
            output.Write(cut.Layers.Count);
            foreach (var layer in cut.Layers)
            {
                WriteShared(_sets, layer.Glyphs, WriteGlyphs);
                output.Write(layer.Offset.X, layer.Offset.Y);
                output.Write(layer.Color.R, layer.Color.G, layer.Color.B, layer.Color.A);
                output.Write(layer.IsFace);
            }
        }
    }

    private void WriteShared<T>(List<object> known, T value, Action<T> write)
        where T : class
    {
        // IndexOf goes by Equals, which for a Dictionary means the same instance: two with equal
        // contents are both written.
        var number = known.IndexOf(value);
        // The count itself marks a new one: with three known, 3 says that a body follows.
        output.Write(number >= 0 ? number : known.Count);
        if (number >= 0)
            return;
        known.Add(value);
        write(value);
    }

    private void WriteGlyphs(IReadOnlyDictionary<char, Glyph> glyphs)
    {
        output.Write(glyphs.Count);
        foreach (var (character, glyph) in glyphs)
        {
            // As a number it takes two bytes; a char would be encoded as UTF-8, with varying
            // length.
            output.Write((ushort)character);
            // May add the page to the bundle.
            output.Write(numberOf(glyph.Page));
            output.Write(glyph.Advance);
            output.Write(glyph.Box);
            output.Write(glyph.Uv);
        }
    }

    private void WriteKerning(IReadOnlyDictionary<(char Left, char Right), float> kerning)
    {
        output.Write(kerning.Count);
        foreach (var (pair, value) in kerning)
        {
            output.Write((ushort)pair.Left);
            output.Write((ushort)pair.Right);
            output.Write(value);
        }
    }
}
