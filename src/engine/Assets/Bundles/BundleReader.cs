using System.IO.Compression;
using System.Text;
using Microsoft.Win32.SafeHandles;
using Kind = Tolvan.Engine.BundleFormat.Kind;

namespace Tolvan.Engine;

internal sealed class BundleReader
{
    private readonly SafeFileHandle _file;
    private readonly BinaryReader _head;
    private readonly string _name;
    private readonly TexturePage[] _pages;

    private BundleReader(SafeFileHandle file)
    {
        _file = file;
        var start = new byte[12];
        ReadExactly(file, start, 0);
        var (mark, packed, full) = (BitConverter.ToInt32(start), BitConverter.ToInt32(start, 4), BitConverter.ToInt32(start, 8));
        if (mark != BundleFormat.Mark || packed < 0 || packed > RandomAccess.GetLength(file))
            throw new InvalidDataException("This is no bundle of this game.");
        var head = new byte[packed];
        ReadExactly(file, head, start.Length);
        _head = new BinaryReader(new MemoryStream(packed == full ? head : Unpack(head, full)), Encoding.UTF8);
        _name = _head.ReadString();
        _pages = ReadPages(start.Length + packed);
    }

    /// <summary>May run on any thread.</summary>
    public static Bundle Read(string path)
    {
        var file = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete);
        try
        {
            var reader = new BundleReader(file);
            return new Bundle(reader._name, path, file, reader.ReadAssets(), reader._pages);
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    private static byte[] Unpack(byte[] packed, int size)
    {
        var bytes = GC.AllocateUninitializedArray<byte>(size);
        using var inflate = new DeflateStream(new MemoryStream(packed), CompressionMode.Decompress);
        inflate.ReadExactly(bytes);
        return bytes;
    }

    private static void ReadExactly(SafeFileHandle file, Span<byte> bytes, long position)
    {
        while (bytes.Length > 0)
        {
            var count = RandomAccess.Read(file, bytes, position);
            if (count == 0)
                throw new InvalidDataException("The bundle ends too early.");
            bytes = bytes[count..];
            position += count;
        }
    }

    private TexturePage[] ReadPages(long position)
    {
        var pages = new TexturePage[_head.ReadInt32()];
        for (var i = 0; i < pages.Length; i++)
        {
            var (width, height, levels, packed) = (_head.ReadInt32(), _head.ReadInt32(), _head.ReadInt32(), _head.ReadInt32());
            var start = position;
            pages[i] = new TexturePage($"{_name}/{i}", width, height, () => OpenPixels(start, packed))
            {
                Levels = levels,
            };
            position += packed;
        }
        return pages;
    }

    private DeflateStream OpenPixels(long position, int packed)
    {
        var bytes = new byte[packed];
        ReadExactly(_file, bytes, position);
        return new DeflateStream(new MemoryStream(bytes), CompressionMode.Decompress);
    }

    private List<Asset> ReadAssets()
    {
        var assets = new List<Asset>(_head.ReadInt32());
        var fonts = new FontReader(_head, _pages);
        for (var count = assets.Capacity; count > 0; count--)
        {
            var kind = (Kind)_head.ReadByte();
            var name = _head.ReadString();
            assets.Add(kind switch
            {
                Kind.Data => new RawData(name, ReadBytes()),
                Kind.Template => new Template(name, ReadText(name)),
                Kind.Clips => new ClipSet(name, ReadText(name)),
                Kind.Material => new Material(name, (Shading)_head.ReadByte()),
                Kind.Sprite => ReadSprite(name),
                Kind.Font => fonts.Read(name),
                Kind.Manifest => ReadManifest(name),
                _ => throw new InvalidDataException($"{name} is of an unknown kind."),
            });
        }
        return assets;
    }

    private byte[] ReadBytes() => _head.ReadBytes(_head.ReadInt32());

    private Func<TemplateNode> ReadText(string name)
    {
        var text = _head.ReadString();
        return () => TemplateReader.Read(text, $"{_name}({name})");
    }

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
        for (var count = _head.ReadInt32(); count > 0; count--)
        {
            var bundle = _head.ReadString();
            var needs = new string[_head.ReadInt32()];
            for (var i = 0; i < needs.Length; i++)
                needs[i] = _head.ReadString();
            dependencies.Add(bundle, needs);
        }
        return new Manifest(name, dependencies);
    }
}
