/*
 * Collects assets as records in memory, then writes them out as one bundle: a mark and two
 * lengths, a gzipped head, the packed pages, and the bytes of large data. A record is a kind byte,
 * a name and a body that depends on the kind. Sprites and glyphs name their page by number, and a
 * page joins the bundle when one of them first mentions it. FontWriter shares the record stream
 * and this numbering. Pixels are read only in Write, which therefore comes after the assets have
 * been added.
 */
using System.IO.Compression;
using System.Text;
using Kind = Tolvan.Engine.BundleFormat.Kind;

namespace Tolvan.Engine;

/// <summary>Writes a bundle file. What it is given need not come from a bundle itself.</summary>
public sealed class BundleWriter
{
    /// <summary>Another number means another format.</summary>
    public const int Format = BundleFormat.Mark;

    /// <summary>Only sound banks are so large, and they are packed already.</summary>
    private const int LargeData = 1_000_000;

    private readonly string _name;
    /// <summary>
    /// A page's index is its number in the file, so the order must not change once a record has
    /// used it.
    /// </summary>
    private readonly List<TexturePage> _pages = [];
    /// <summary>
    /// In the order of their records; their bytes end the file in the same order.
    /// </summary>
    private readonly List<RawData> _large = [];
    private readonly MemoryStream _assets = new();
    private readonly BinaryWriter _output;
    private readonly FontWriter _fonts;
    private int _count;

    /// <param name="name">The path below the data folder.</param>
    public BundleWriter(string name)
    {
        _name = name;
        _output = new BinaryWriter(_assets, Encoding.UTF8);
        _fonts = new FontWriter(_output, NumberOf);
    }

    public void AddTemplate(string name, string xml)
    {
        Begin(Kind.Template, name);
        _output.Write(xml);
    }

    /// <summary>
    /// The body is the same as a template's; only the kind byte tells them apart.
    /// </summary>
    public void AddClips(string name, string xml)
    {
        Begin(Kind.Clips, name);
        _output.Write(xml);
    }

    public void Add(Asset asset)
    {
        switch (asset)
        {
            // Must stand before the plain case. The record gets the length alone, and the bytes go
            // behind the pages: 1,000,000 bytes are stored there, 999,999 within the head.
            case RawData { Length: >= LargeData } data:
                Begin(Kind.LargeData, data.Name);
                _output.Write(data.Length);
                _large.Add(data);
                break;
            case RawData data:
                Begin(Kind.Data, data.Name);
                _output.Write(data.Length);
                _output.Write(data.Bytes);
                break;
            case Material material:
                Begin(Kind.Material, material.Name);
                _output.Write((byte)material.Shading);
                break;
            case Sprite sprite:
                Begin(Kind.Sprite, sprite.Name);
                WriteSprite(sprite);
                break;
            case Font font:
                Begin(Kind.Font, font.Name);
                _fonts.Write(font);
                break;
            case Manifest manifest:
                Begin(Kind.Manifest, manifest.Name);
                WriteManifest(manifest);
                break;
            // Has no body: its name is already that of the lending bundle.
            case Loan loan:
                Begin(Kind.Loan, loan.Name);
                break;
            // Throws before Begin, so a refused asset leaves neither half a record nor a wrong
            // count.
            default:
                throw new ArgumentException($"A bundle can't hold a {asset.GetType().Name}.");
        }
    }

    /// <summary>A reader finds the old file or the new one, whole.</summary>
    public void Write(string path)
    {
        // Pages are packed on several threads, but AsOrdered keeps each result at its page's
        // number, on which the head and the file both rely. This comes before the head, which
        // records the packed lengths and formats.
        var pixels = _pages.AsParallel().AsOrdered().Select(PackPage).ToArray();
        var head = WriteHead(pixels);
        var packed = Pack(head);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Lies in the same folder as the target. If writing fails, the old file is untouched; the
        // using block closes the draft before it is moved.
        var draft = path + ".new";
        using (var file = new BinaryWriter(File.Create(draft)))
        {
            file.Write(BundleFormat.Mark);
            file.Write(packed.Length);
            // The unpacked length.
            file.Write(head.Length);
            file.Write(packed);
            // Nothing separates the pages or the data: the lengths in the head tell where each one
            // starts.
            foreach (var page in pixels)
                file.Write(page.Bytes);
            foreach (var data in _large)
                file.Write(data.Bytes);
        }
        BusyFile.Move(draft, path);
    }

    /// <summary>Letters are white, so a quarter of their bytes tells all.</summary>
    private static (byte[] Bytes, PageFormat Format) PackPage(TexturePage page)
    {
        var content = new MemoryStream();
        using (var source = page.OpenPixels())
            source.CopyTo(content);
        var pixels = content.ToArray();
        // Only a page of plain RGBA with one level can become a mask, as a mask has just one
        // level. Others keep their format and are only compressed.
        if (page.Levels > 1 || page.Format != PageFormat.Exact)
            return (Pack(pixels), page.Format);
        var cover = new byte[pixels.Length / 4];
        // Alpha is premultiplied, so white means that red, green and blue equal alpha. The
        // argument stores the alpha and is also the value to compare with: 128, 128, 128, 128
        // becomes the one byte 128, while a single 255, 0, 0, 255 keeps the whole page as RGBA.
        for (var i = 0; i < cover.Length; i++)
            if (pixels.AsSpan(4 * i, 3).ContainsAnyExcept(cover[i] = pixels[4 * i + 3]))
                return (Pack(pixels), PageFormat.Exact);
        return (Pack(cover), PageFormat.Mask);
    }

    private static byte[] Pack(byte[] bytes)
    {
        var packed = new MemoryStream();
        // Closing the gzip stream writes its last bytes, so ToArray must come after this block.
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal))
            gzip.Write(bytes);
        return packed.ToArray();
    }

    /// <summary>
    /// The page table goes before the records, so that a reader has the pages when a sprite or
    /// glyph names one by number.
    /// </summary>
    private byte[] WriteHead((byte[] Bytes, PageFormat Format)[] pixels)
    {
        using var head = new MemoryStream();
        using var output = new BinaryWriter(head, Encoding.UTF8);
        output.Write(_name);
        output.Write(_pages.Count);
        foreach (var (page, packed) in _pages.Zip(pixels))
        {
            output.Write(page.Width);
            output.Write(page.Height);
            output.Write(page.Levels);
            output.Write(packed.Bytes.Length);
            output.Write((byte)packed.Format);
        }
        output.Write(_count);
        // The buffer is usually larger than what was written to it, hence the explicit length.
        output.Write(_assets.GetBuffer(), 0, (int)_assets.Length);
        return head.ToArray();
    }

    private void Begin(Kind kind, string name)
    {
        _count++;
        _output.Write((byte)kind);
        _output.Write(name);
    }

    private void WriteSprite(Sprite sprite)
    {
        _output.Write(NumberOf(sprite.Page));
        _output.Write(sprite.Size.X, sprite.Size.Y, sprite.Anchor.X, sprite.Anchor.Y);
        _output.Write(sprite.Content);
        _output.Write(sprite.Uv);
        _output.Write(sprite.Slices.Left, sprite.Slices.Top, sprite.Slices.Right, sprite.Slices.Bottom);
    }

    private void WriteManifest(Manifest manifest)
    {
        _output.Write(manifest.Bundles.Count());
        foreach (var bundle in manifest.Bundles)
        {
            var needs = manifest.DependenciesOf(bundle);
            _output.Write(bundle);
            _output.Write(needs.Count);
            foreach (var need in needs)
                _output.Write(need);
        }
    }

    /// <summary>
    /// Gives a new page the next number: two different pages get 0 and 1, and the first one asked
    /// for again gets 0.
    /// </summary>
    private int NumberOf(TexturePage page)
    {
        var number = _pages.IndexOf(page);
        if (number < 0)
        {
            number = _pages.Count;
            _pages.Add(page);
        }
        return number;
    }
}
