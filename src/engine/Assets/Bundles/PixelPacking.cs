/*
 * Deflates a pixel buffer, and inflates it into one whose length says how many bytes to expect;
 * fewer make ReadExactly throw.
 */
using System.IO.Compression;

namespace Tolvan.Engine;

/// <summary>Packs rows of pixels.</summary>
internal static class PixelPacking
{
    public static byte[] Pack(byte[] pixels, int width)
    {
        var packed = new MemoryStream();
        // Closing it writes the last bytes, so ToArray comes after.
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal))
            deflate.Write(pixels);
        return packed.ToArray();
    }

    public static void Unpack(byte[] packed, Span<byte> pixels, int width)
    {
        using var inflate = new DeflateStream(new MemoryStream(packed), CompressionMode.Decompress);
        inflate.ReadExactly(pixels);
    }
}
