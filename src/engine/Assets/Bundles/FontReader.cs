/*
 * Rebuilds fonts from what FontWriter wrote, field by field in the same order. The lists of known
 * glyph sets and kernings grow from font to font, so one reader must read all fonts of a bundle,
 * in their order in the file.
 */
namespace Tolvan.Engine;

/// <summary>Fonts share most of their glyphs: a set already met in the file is named by its number.</summary>
internal sealed class FontReader(BinaryReader input, TexturePage[] pages)
{
    private readonly List<Dictionary<char, Glyph>> _sets = [];
    private readonly List<Dictionary<(char, char), float>> _kernings = [];

    public Font Read(string name)
    {
        var alias = input.ReadString();
        var cuts = new FontCut[input.ReadCount()];
        for (var i = 0; i < cuts.Length; i++)
        {
            var (size, ascent, descent, lineHeight) =
                (input.ReadSingle(), input.ReadSingle(), input.ReadSingle(), input.ReadSingle());
            var kerning = ReadShared(_kernings, ReadKerning);
            var layers = new FontLayer[input.ReadCount()];
            // The glyphs are read first, as a constructor argument, then the properties in the
            // order they stand here. Reordering them would misread the file.
            for (var layer = 0; layer < layers.Length; layer++)
                layers[layer] = new FontLayer(ReadShared(_sets, ReadGlyphs))
                {
                    Offset = input.ReadVector2(),
                    Color = input.ReadColor(),
                    IsFace = input.ReadBoolean(),
                };
            cuts[i] = new FontCut(size, ascent, descent, lineHeight, layers, kerning);
        }
        return new Font(name, cuts) { Alias = alias };
    }

    private T ReadShared<T>(List<T> known, Func<T> read)
    {
        // A number equal to the count announces a new set, whose body follows at once. With two
        // known, 0 and 1 are looked up, and 2 is read and added.
        var number = input.ReadInt32();
        if (number == known.Count)
            known.Add(read());
        return known[number];
    }

    private Dictionary<char, Glyph> ReadGlyphs()
    {
        // Arguments are evaluated from left to right, which matches the file: character, page
        // number, advance, box, place on the page.
        var count = input.ReadCount();
        var glyphs = new Dictionary<char, Glyph>(count);
        for (; count > 0; count--)
            glyphs.Add(
                (char)input.ReadUInt16(),
                new Glyph(pages[input.ReadInt32()], input.ReadSingle(), input.ReadRect(), input.ReadRect()));
        return glyphs;
    }

    private Dictionary<(char, char), float> ReadKerning()
    {
        var count = input.ReadCount();
        var kerning = new Dictionary<(char, char), float>(count);
        for (; count > 0; count--)
            kerning.Add(((char)input.ReadUInt16(), (char)input.ReadUInt16()), input.ReadSingle());
        return kerning;
    }
}
