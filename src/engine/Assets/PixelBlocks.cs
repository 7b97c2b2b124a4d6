using System.Buffers.Binary;

namespace Tolvan.Engine;

/// <summary>
/// Pixels as graphics cards read them packed (BC3). A block is 4 x 4 pixels in 16 bytes: two alphas and, for each
/// pixel, three bits that choose one of them or a mixture; then two colours, with two bits for each pixel.
/// </summary>
public static class PixelBlocks
{
    public const int Side = 4;
    public const int Length = 16;

    /// <param name="width">Of the picture.</param>
    /// <param name="pixels">Gets RGBA.</param>
    public static void Unpack(ReadOnlySpan<byte> blocks, int width, Span<byte> pixels)
    {
        Span<byte> alphas = stackalloc byte[8];
        Span<Vector3> colors = stackalloc Vector3[4];
        for (var start = 0; start < blocks.Length; start += Length)
        {
            var block = blocks.Slice(start, Length);
            MixAlphas(block[0], block[1], alphas);
            MixColors(BinaryPrimitives.ReadUInt32LittleEndian(block[8..]), colors);
            var alphaBits = BinaryPrimitives.ReadUInt64LittleEndian(block) >> 16;
            var colorBits = BinaryPrimitives.ReadUInt32LittleEndian(block[12..]);
            var (top, left) = (start / Length / (width / Side) * Side, start / Length % (width / Side) * Side);
            for (var i = 0; i < Side * Side; i++)
            {
                var pixel = pixels.Slice(4 * ((top + i / Side) * width + left + i % Side), 4);
                var color = colors[(int)(colorBits >> 2 * i & 3)];
                (pixel[0], pixel[1], pixel[2]) = (Round(color.X), Round(color.Y), Round(color.Z));
                pixel[3] = alphas[(int)(alphaBits >> 3 * i & 7)];
            }
        }
    }

    /// <summary>Two falling ones have six between them; two others have four, and then none and all.</summary>
    public static void MixAlphas(byte first, byte second, Span<byte> alphas)
    {
        (alphas[0], alphas[1], alphas[6], alphas[7]) = (first, second, 0, 255);
        var steps = first > second ? 7 : 5;
        for (var i = 1; i < steps; i++)
            alphas[i + 1] = (byte)(((steps - i) * first + i * second + steps / 2) / steps);
    }

    /// <param name="ends">Two colours: five bits of blue, six of green, five of red.</param>
    public static void MixColors(uint ends, Span<Vector3> colors)
    {
        (colors[0], colors[1]) = (Widen(ends), Widen(ends >> 16));
        colors[2] = (2 * colors[0] + colors[1]) / 3;
        colors[3] = (colors[0] + 2 * colors[1]) / 3;
    }

    private static Vector3 Widen(uint color)
    {
        var (red, green, blue) = (color >> 11 & 31, color >> 5 & 63, color & 31);
        return new Vector3(red << 3 | red >> 2, green << 2 | green >> 4, blue << 3 | blue >> 2);
    }

    private static byte Round(float value) => (byte)(value + 0.5f);
}
