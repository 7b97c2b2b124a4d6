/*
 * Pack tries two pairs of ends with Choose, writes the better as eight bytes and puts the
 * resulting alphas back into its input. The order of the ends matters: with the larger first, six
 * steps lie between them; otherwise four do, and 0 and 255 come in addition.
 */
using System.Buffers.Binary;
using Tolvan.Engine;

namespace Tolvan.Content.Blocks;

/// <summary>The alphas of a block: the two ends whose mixtures come nearest.</summary>
internal static class AlphaPacker
{
    /// <param name="alphas">Become those that the block has.</param>
    public static void Pack(Span<byte> alphas, Span<byte> output)
    {
        var (least, most, leastInside, mostInside) = ((byte)255, (byte)0, (byte)255, (byte)0);
        foreach (var alpha in alphas)
        {
            (least, most) = (Math.Min(least, alpha), Math.Max(most, alpha));
            // Fully clear and opaque pixels are left out, since the second kind of block has those
            // values anyway.
            if (alpha is > 0 and < 255)
                (leastInside, mostInside) = (Math.Min(leastInside, alpha), Math.Max(mostInside, alpha));
        }

        var best = Choose(alphas, most, least);
        // With no alpha inside, 255 and 0 are still swapped; Min makes the pair 0, 0, which keeps
        // the order.
        if (best.Fault > 0 && Choose(alphas, Math.Min(leastInside, mostInside), mostInside) is var inside
            && inside.Fault < best.Fault)
            best = inside;
        BinaryPrimitives.WriteUInt64LittleEndian(output, best.Bits);
        Span<byte> mixed = stackalloc byte[8];
        PixelBlocks.MixAlphas(output[0], output[1], mixed);
        for (var i = 0; i < alphas.Length; i++)
            alphas[i] = mixed[(int)(best.Bits >> 16 + 3 * i & 7)];
    }

    private static (ulong Bits, int Fault) Choose(ReadOnlySpan<byte> alphas, byte first, byte second)
    {
        Span<byte> mixed = stackalloc byte[8];
        PixelBlocks.MixAlphas(first, second, mixed);
        // The ends take bits 0 to 15, then each pixel has three: pixel 2 starts at bit 22.
        var (bits, fault) = (first | (ulong)second << 8, 0);
        for (var i = 0; i < alphas.Length; i++)
        {
            var (nearest, distance) = (0, int.MaxValue);
            for (var k = 0; k < mixed.Length; k++)
                if (Math.Abs(mixed[k] - alphas[i]) is var found && found < distance)
                    (nearest, distance) = (k, found);
            bits |= (ulong)nearest << 16 + 3 * i;
            fault += distance * distance;
        }

        return (bits, fault);
    }
}
