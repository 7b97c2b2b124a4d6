/*
 * Loads the font file from an embedded package and offers it in two ways: as Skia fonts of any
 * size, and as a table of kerning measured with HarfBuzz. The bytes are read once into _data, from
 * which both libraries get copies of their own. Fonts from At belong to the caller and use the
 * typeface held here, which Dispose releases.
 */
using System.Runtime.InteropServices;
using System.Runtime.Loader;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Tolvan.Content.Fonts;

/// <summary>Inter Bold, the one typeface of the game.</summary>
internal sealed class Typeface : IDisposable
{
    private const string File = "/Assets/Inter-Bold.ttf";
    private const string KerningCharacters =
        "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789 .,:;!?'\"-()/+\u2019\u2013";

    private readonly byte[] _data = ReadResource();
    private readonly SKTypeface _typeface;

    public Typeface()
    {
        using var data = SKData.CreateCopy(_data);
        _typeface = SKTypeface.FromData(data);
    }

    public SKFont At(float size) => At(_typeface, size);

    /// <summary>Unhinted, so that every size has the same proportions.</summary>
    public static SKFont At(SKTypeface typeface, float size) => new(typeface, size)
    {
        Hinting = SKFontHinting.None,
        LinearMetrics = true,
        Subpixel = true,
    };

    /// <summary>For size 1.</summary>
    public Dictionary<(char, char), float> ReadKerning()
    {
        var pinned = GCHandle.Alloc(_data, GCHandleType.Pinned); // Blob.FromStream lets its data move.
        // Duplicate makes the blob copy the bytes at once, which is why the pin can be released on
        // the next line.
        using var blob = new Blob(pinned.AddrOfPinnedObject(), _data.Length, MemoryMode.Duplicate);
        pinned.Free();
        using var face = new Face(blob, 0);
        using var font = new HarfBuzzSharp.Font(face);
        // At this scale, widths come out as whole font units, so differences are exact until the
        // division by UnitsPerEm.
        font.SetScale(face.UnitsPerEm, face.UnitsPerEm);
        // Ligatures and contextual alternates would swap glyphs within a pair, and the difference
        // would no longer be kerning alone.
        Feature[] features = [Feature.Parse("-liga"), Feature.Parse("-calt")];
        var alone = KerningCharacters.ToDictionary(character => character, character => Width(character.ToString()));
        var kerning = new Dictionary<(char, char), float>();
        // Kerning is the pair's width less the two single widths. With 2000 units per em, a pair
        // of 1350 from letters of 700 and 750 gives -100, stored as -0.05. Pairs without a
        // difference are left out, so a missing key means no kerning.
        foreach (var left in KerningCharacters)
            foreach (var right in KerningCharacters)
                if (Width($"{left}{right}") - alone[left] - alone[right] is not 0 and var difference)
                    kerning.Add((left, right), (float)difference / face.UnitsPerEm);
        return kerning;

        int Width(string text)
        {
            using var buffer = new HarfBuzzSharp.Buffer();
            buffer.AddUtf16(text);
            buffer.GuessSegmentProperties();
            font.Shape(buffer, features);
            return buffer.GlyphPositions.Sum(position => position.XAdvance);
        }
    }

    public void Dispose() => _typeface.Dispose();

    /// <summary>
    /// The package keeps its files in one resource: size of the index, version, entries, then the files.
    /// </summary>
    private static byte[] ReadResource()
    {
        using var package = typeof(Typeface).Assembly.GetManifestResourceStream("Inter")!;
        using var stream = AssemblyLoadContext.Default.LoadFromStream(package)
            .GetManifestResourceStream("!AvaloniaResources")!;
        using var input = new BinaryReader(stream, Encoding.UTF8);
        // File offsets count from the end of the index, and the index size does not include its
        // own four bytes: with an index of 100, offset 20 lies at position 124.
        var start = 4 + input.ReadInt32();
        input.ReadInt32();
        for (var count = input.ReadInt32(); count > 0; count--)
        {
            // All three values are read before the path is compared, since skipping an entry must
            // still move the reader past it.
            var (path, offset, size) = (input.ReadString(), input.ReadInt32(), input.ReadInt32());
            if (path != File)
                continue;
            stream.Position = start + offset;
            return input.ReadBytes(size);
        }
        throw new FileNotFoundException($"The package of Inter holds no {File}.");
    }
}
