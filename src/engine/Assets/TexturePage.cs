namespace Tolvan.Engine;

/// <summary>One picture that holds many sprites or glyphs. The pixels are fetched when a device first draws it.</summary>
public sealed class TexturePage(string name, int width, int height, Func<Stream> openPixels) : EngineObject
{
    public TexturePage(string name, int width, int height, Func<byte[]> readPixels)
        : this(name, width, height, () => new MemoryStream(readPixels()))
    {
    }

    public string Name { get; } = name;

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Sizes to draw it in, each half of the one before: pictures shrink a lot on a map seen from afar, text never does.</summary>
    public int Levels { get; init; } = 1;

    /// <summary>Kept by the drawing back end; disposed with the page.</summary>
    public IDisposable? DeviceTexture { get; set; }

    /// <summary>RGBA, alpha premultiplied, top row first. May run on any thread.</summary>
    public Stream OpenPixels() => openPixels();

    public byte[] ReadPixels()
    {
        var pixels = GC.AllocateUninitializedArray<byte>(4 * Width * Height);
        using var source = openPixels();
        source.ReadExactly(pixels);
        return pixels;
    }

    internal void Destroy()
    {
        IsDestroyed = true;
        DeviceTexture?.Dispose();
        DeviceTexture = null;
    }
}
