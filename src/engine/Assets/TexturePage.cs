namespace Tolvan.Engine;

/// <summary>
/// One picture that holds many sprites or glyphs. The pixels are fetched when a device first draws it.
/// </summary>
public sealed class TexturePage(string name, int width, int height, Func<Stream> openPixels) : EngineObject
{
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

    /// <summary>All white, so a pixel is one byte: its alpha. Has one level.</summary>
    public bool IsMask { get; init; }

    public int BytesPerPixel => IsMask ? 1 : 4;

    /// <summary>Kept by the drawing back end; disposed with the page.</summary>
    public IDisposable? DeviceTexture { get; set; }

    /// <summary>With its smaller levels, which add a third.</summary>
    public long FullBytes => (long)BytesPerPixel * Width * Height * (Levels > 1 ? 4 : 3) / 3;

    /// <summary>What it takes of the graphics card's memory now.</summary>
    public long DeviceBytes => DeviceTexture is null ? 0 : FullBytes;

    /// <summary>RGBA, alpha premultiplied, or a mask; top row first. May run on any thread.</summary>
    public Stream OpenPixels() => openPixels();

    /// <summary>Always RGBA.</summary>
    public byte[] ReadPixels()
    {
        using var source = openPixels();
        var bytes = source.ReadBytes(BytesPerPixel * Width * Height);
        return IsMask ? [.. bytes.SelectMany(static alpha => Enumerable.Repeat(alpha, 4))] : bytes;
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
}
