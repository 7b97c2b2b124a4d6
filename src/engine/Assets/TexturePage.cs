namespace Tolvan.Engine;

/// <summary>One picture that holds many sprites or glyphs. The pixels are fetched when a device first draws it.</summary>
public sealed class TexturePage(string name, int width, int height, Func<byte[]> readPixels) : EngineObject
{
    public string Name { get; } = name;

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Sizes to draw it in, each half of the one before: pictures shrink a lot on a map seen from afar, text never does.</summary>
    public int Levels { get; init; } = 1;

    /// <summary>Kept by the drawing back end; disposed with the page.</summary>
    public IDisposable? DeviceTexture { get; set; }

    /// <summary>RGBA, alpha premultiplied, top row first. May run on any thread.</summary>
    public byte[] ReadPixels() => readPixels();

    /// <summary>The next smaller level of a page's pixels.</summary>
    public static byte[] Halve(byte[] pixels, int width, int height)
    {
        var half = new byte[width / 2 * (height / 2) * 4];
        for (int y = 0, to = 0; y < height / 2; y++)
            for (var x = 0; x < width / 2; x++)
            {
                var from = (y * 2 * width + x * 2) * 4;
                for (var channel = 0; channel < 4; channel++, to++)
                    half[to] = (byte)((pixels[from + channel] + pixels[from + 4 + channel]
                        + pixels[from + width * 4 + channel] + pixels[from + width * 4 + 4 + channel] + 2) / 4);
            }
        return half;
    }

    internal void Destroy()
    {
        IsDestroyed = true;
        DeviceTexture?.Dispose();
        DeviceTexture = null;
    }
}
