/*
 * Turns a bundle file into a Bundle. The constructor checks the start, unpacks the whole head into
 * memory and reads the page list; ReadAssets then takes the assets from the same head. Both walk
 * the head strictly forwards, so the reads must keep the order of the file. Meanwhile _tail walks
 * through the data behind the head, first past the pages' pixels, then past the large data. Pixels
 * and large data are not read here, merely given a way to be read.
 */
using System.IO.Compression;
using System.Text;
using Microsoft.Win32.SafeHandles;
using Kind = Tolvan.Engine.BundleFormat.Kind;

namespace Tolvan.Engine;

internal sealed class BundleReader
{
    /// <summary>
    /// Three integers of 4 bytes: mark, packed size and full size.
    /// </summary>
    private const int StartLength = 12;

    private readonly SafeFileHandle _file;
    private readonly BinaryReader _head;
    private readonly string _name;
    private readonly TexturePage[] _pages;
    private readonly string _path;
    private SafeFileHandle? _lastingFile;
    /// <summary>
    /// Where the next block behind the head begins, counted from the start of the file.
    /// </summary>
    private long _tail;

    private BundleReader(string path, SafeFileHandle file)
    {
        (_path, _file) = (path, file);
        var start = new FileStretch(file, 0, StartLength).ReadBytes(StartLength);
        var (mark, packed, full) =
            (BitConverter.ToInt32(start), BitConverter.ToInt32(start, 4), BitConverter.ToInt32(start, 8));
        if (mark != BundleFormat.Mark || packed < 0 || packed > RandomAccess.GetLength(file))
            throw new InvalidDataException("This is no bundle of this game.");
        using var head = Unpack(StartLength, packed);
        // Copied to memory because ReadCount needs a length and a position, which a GZipStream
        // doesn't offer.
        _head = new BinaryReader(new MemoryStream(head.ReadBytes(full)), Encoding.UTF8);
        if (head.ReadByte() >= 0) // at the end it also compares the checksum
            throw new InvalidDataException("The bundle's head is longer than it says.");
        _name = _head.ReadString();
        _tail = StartLength + packed;
        _pages = ReadPages();
    }

    /// <summary>May run on any thread.</summary>
    public static Bundle Read(string path)
    {
        // On success the handle passes to the Bundle, which closes it in Unload; on failure nobody
        // else would, so it is closed here.
        var file = Open(path);
        try
        {
            var reader = new BundleReader(path, file);
            return new Bundle(reader._name, path, file, reader.ReadAssets(), reader._pages);
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    /// <summary>
    /// Sharing Delete lets the file be removed or renamed while it is open.
    /// </summary>
    private static SafeFileHandle Open(string path) => File.OpenHandle(path, share: FileShare.Read | FileShare.Delete);

    private GZipStream Unpack(long position, int packed) =>
        new(new FileStretch(_file, position, packed), CompressionMode.Decompress);

    private TexturePage[] ReadPages()
    {
        var pages = new TexturePage[_head.ReadCount()];
        for (var i = 0; i < pages.Length; i++)
        {
            var (width, height, levels, packed) =
                (_head.ReadInt32(), _head.ReadInt32(), _head.ReadInt32(), _head.ReadInt32());
            // The lambda needs its own copy, as _tail moves on. With a packed head of 500 bytes
            // the first page starts at 512; if that takes 1000, the next starts at 1512.
            var start = _tail;
            pages[i] = new TexturePage($"{_name}/{i}", width, height, () => Unpack(start, packed))
            {
                Levels = levels,
                Format = (PageFormat)_head.ReadByte(),
            };
            _tail += packed;
        }
        return pages;
    }

    private List<Asset> ReadAssets()
    {
        // Comes after ReadPages, both for the place in the head and because sprites and fonts
        // refer to the pages.
        var assets = new List<Asset>(_head.ReadCount());
        var fonts = new FontReader(_head, _pages);
        for (var count = assets.Capacity; count > 0; count--)
        {
            // What follows the name depends on the kind, and no length is given, so an unknown
            // kind can't be skipped and ends the reading.
            var kind = (Kind)_head.ReadByte();
            var name = _head.ReadString();
            assets.Add(kind switch
            {
                Kind.Data => new RawData(name, ReadBytes()),
                Kind.LargeData => ReadLargeData(name),
                Kind.Template => new Template(name, ReadText(name)),
                Kind.Clips => new ClipSet(name, ReadText(name)),
                Kind.Material => new Material(name, (Shading)_head.ReadByte()),
                Kind.Sprite => ReadSprite(name),
                Kind.Font => fonts.Read(name),
                Kind.Manifest => ReadManifest(name),
                Kind.Loan => new Loan(name),
                _ => throw new InvalidDataException($"{name} is of an unknown kind."),
            });
        }
        return assets;
    }

    private byte[] ReadBytes() => _head.ReadBytes(_head.ReadCount());

    /// <summary>Sounds outlive their bundle: so by another handle, which closes with its last user.</summary>
    private RawData ReadLargeData(string name)
    {
        // The tuple takes _tail before the next line moves it: at 1512 with size 300 the data
        // starts at 1512 and the next at 1812. A file shorter than that is refused now, not when
        // the data is wanted.
        var (file, position, size) = (_lastingFile ??= Open(_path), _tail, _head.ReadInt32());
        if ((_tail += size) > RandomAccess.GetLength(file))
            throw new InvalidDataException("The bundle ends too early.");
        return new RawData(name, size, (start, length) => new FileStretch(file, position + start, length));
    }

    private Func<TemplateNode> ReadText(string name)
    {
        // The text must be taken now to keep the head in step; parsing waits until the function is
        // called, so faults in the template show up then.
        var text = _head.ReadString();
        return () => TemplateReader.Read(text, $"{_name}({name})");
    }

    /// <summary>
    /// Initializers run in the order written, which is the order in the file: moving a line would
    /// mix up the values without an error.
    /// </summary>
    private Sprite ReadSprite(string name) => new(name, _pages[_head.ReadInt32()])
    {
        Size = _head.ReadVector2(),
        Anchor = _head.ReadVector2(),
        Content = _head.ReadRect(),
        Uv = _head.ReadRect(),
        Slices = new Slices(_head.ReadSingle(), _head.ReadSingle(), _head.ReadSingle(), _head.ReadSingle()),
    };

    private Manifest ReadManifest(string name)
    {
        var dependencies = new Dictionary<string, string[]>();
        for (var count = _head.ReadCount(); count > 0; count--)
        {
            var bundle = _head.ReadString();
            var needs = new string[_head.ReadCount()];
            for (var i = 0; i < needs.Length; i++)
                needs[i] = _head.ReadString();
            // Add throws when a bundle is listed twice, which fails the whole read.
            dependencies.Add(bundle, needs);
        }
        return new Manifest(name, dependencies);
    }
}
