namespace Tolvan.Engine;

/// <summary>
/// One picture that holds many sprites or glyphs. The pixels are fetched when a device first draws it.
/// </summary>
public sealed class TexturePage(string name, int width, int height, Func<Stream> openPixels) : EngineObject
{
    /// <summary>So many are fetched at a time.</summary>
    public const int StripRows = 48;

    public TexturePage(string name, int width, int height, Func<byte[]> readPixels)
        : this(name, width, height, () => new MemoryStream(readPixels()))
    {
    }

    public string Name { get; } = name;

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>
    /// Sizes to draw it in, each half of the one before: pictures shrink a lot on a map seen from afar, text never
    /// does.
    /// </summary>
    public int Levels { get; init; } = 1;

    public PageFormat Format { get; init; }

    public int BytesPerPixel => Format == PageFormat.Exact ? 4 : 1;

    /// <summary>Kept by the drawing back end; disposed with the page.</summary>
    public IDisposable? DeviceTexture { get; set; }

    /// <summary>With its smaller levels, which add a third.</summary>
    public long FullBytes => (long)BytesPerPixel * Width * Height * (Levels > 1 ? 4 : 3) / 3;

    /// <summary>What it takes of the graphics card's memory now.</summary>
    public long DeviceBytes => DeviceTexture is null ? 0 : FullBytes;

    /// <summary>Takes longer than a frame, so whoever will need it asks for it early.</summary>
    internal Task<Silhouette> Silhouette => field ??= Task.Run(() => new Silhouette(this));

    /// <summary>In the page's format. May run on any thread.</summary>
    public Stream OpenPixels() => openPixels();

    /// <summary>Of so many rows in the stream.</summary>
    public int StripLength(int rows)
    {
        var length = BytesPerPixel * Width * rows;
        if (Format == PageFormat.Blocks)
            for (var level = 1; level < Levels; level++)
                length += (Width >> level) * (rows >> level);
        return length;
    }

    /// <summary>Always RGBA, without the smaller levels.</summary>
    public byte[] ReadPixels()
    {
        using var source = openPixels();
        return Format switch
        {
            PageFormat.Mask =>
                [.. source.ReadBytes(Width * Height).SelectMany(static alpha => Enumerable.Repeat(alpha, 4))],
            PageFormat.Blocks => ReadBlocks(source),
            _ => source.ReadBytes(4 * Width * Height),
        };
    }

    /// <summary>It is fetched anew when it is drawn again.</summary>
    public void LeaveDevice()
    {
        DeviceTexture?.Dispose();
        DeviceTexture = null;
    }

    internal void Destroy()
    {
        IsDestroyed = true;
        LeaveDevice();
    }

    private byte[] ReadBlocks(Stream source)
    {
        var pixels = new byte[4 * Width * Height];
        for (var top = 0; top < Height; top += StripRows)
        {
            var rows = Math.Min(StripRows, Height - top);
            var strip = source.ReadBytes(StripLength(rows));
            PixelBlocks.Unpack(strip.AsSpan(0, Width * rows), Width, pixels.AsSpan(4 * Width * top));
        }

        return pixels;
    }
}
