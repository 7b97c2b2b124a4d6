/*
 * Pack looks for the two end colours, of 16 bits each, that bring a block nearest to its pixels.
 * It starts from a pair that mixes to the mean, then tries the ends of the line through the
 * colours, improved by Refine, and at last single steps in each part of the ends. Choose judges
 * every candidate: it gives each pixel its nearest mixture and sums the squared distances, and
 * only a smaller sum replaces the best. A result is one number, with the ends in the low 32 bits
 * and the choices above.
 */
using System.Buffers.Binary;
using System.Numerics;
using Tolvan.Engine;

namespace Tolvan.Content.Blocks;

/// <summary>The colours of a block: the two ends whose mixtures come nearest.</summary>
internal static class ColorPacker
{
    private const int Rounds = 4;

    /// <summary>Of the two ends: where each begins, and its highest value.</summary>
    private static readonly (int Shift, int Most)[] Parts = [(0, 31), (5, 63), (11, 31), (16, 31), (21, 63), (27, 31)];

    /// <summary>By value, the two ends of five or six bits whose mixture of two to one is nearest to it.</summary>
    private static readonly (int First, int Second)[] Fives = FindPairs(5);
    /// <summary>
    /// Green has six bits, so it needs a table of its own.
    /// </summary>
    private static readonly (int First, int Second)[] Sixes = FindPairs(6);

    /// <summary>
    /// Colours must lie within 0 to 255, since their mean serves as an index in PairOf.
    /// </summary>
    public static void Pack(ReadOnlySpan<Vector3> colors, Span<byte> output)
    {
        var mean = Vector3.Zero;
        foreach (var color in colors)
            mean += color / colors.Length;
        // A block of one colour is often met exactly by this, and then the search is skipped.
        var best = Choose(colors, PairOf(mean));
        if (best.Fault > 0)
        {
            var (from, to) = FindEnds(colors, mean);
            for (var round = 0; round < Rounds; round++)
            {
                var next = Choose(colors, Narrow(from) | Narrow(to) << 16);
                if (next.Fault < best.Fault)
                    best = next;
                // Goes on from the latest ends even if they weren't the best, as a later round may
                // still gain.
                if (!Refine(colors, next.Bits, ref from, ref to))
                    break;
            }

            // Ends by itself: each further pass needs a smaller fault, and there are finitely many
            // ends.
            while (TryNeighbours(colors, ref best))
            {
            }
        }

        BinaryPrimitives.WriteUInt64LittleEndian(output, best.Bits);
    }

    private static (ulong Bits, float Fault) Choose(ReadOnlySpan<Vector3> colors, uint ends)
    {
        Span<Vector3> mixed = stackalloc Vector3[4];
        PixelBlocks.MixColors(ends, mixed);
        var (bits, fault) = ((ulong)ends, 0f);
        for (var i = 0; i < colors.Length; i++)
        {
            var (nearest, distance) = (0, float.MaxValue);
            for (var k = 0; k < mixed.Length; k++)
                if (Vector3.DistanceSquared(mixed[k], colors[i]) is var found && found < distance)
                    (nearest, distance) = (k, found);
            // Two bits a pixel from bit 32 on: pixel 5 has bits 42 and 43.
            bits |= (ulong)nearest << 32 + 2 * i;
            fault += distance;
        }

        return (bits, fault);
    }

    /// <summary>Of the line along which the colours differ most.</summary>
    private static (Vector3 From, Vector3 To) FindEnds(ReadOnlySpan<Vector3> colors, Vector3 mean)
    {
        // Rows of the covariance matrix, not divided by the count, which doesn't change its
        // directions.
        var (red, green, blue) = (Vector3.Zero, Vector3.Zero, Vector3.Zero);
        foreach (var color in colors)
        {
            var apart = color - mean;
            (red, green, blue) = (red + apart.X * apart, green + apart.Y * apart, blue + apart.Z * apart);
        }

        // Starts with the row of the channel that varies most; it is zero only if all colours are
        // the same.
        var line = red.X >= green.Y && red.X >= blue.Z ? red : green.Y >= blue.Z ? green : blue;
        // Multiplying by the matrix again and again turns the line towards the greatest spread.
        // Normalizing each time keeps its length from running away.
        for (var i = 0; i < 6 && line.LengthSquared() > 0; i++)
        {
            line = Vector3.Normalize(line);
            line = new Vector3(Vector3.Dot(red, line), Vector3.Dot(green, line), Vector3.Dot(blue, line));
        }

        line = line.LengthSquared() > 0 ? Vector3.Normalize(line) : line;
        var (least, most) = (0f, 0f);
        foreach (var color in colors)
        {
            var along = Vector3.Dot(color - mean, line);
            (least, most) = (Math.Min(least, along), Math.Max(most, along));
        }

        return (mean + least * line, mean + most * line);
    }

    /// <summary>The ends that suit the choices best, by least squares. False if all pixels chose the same.</summary>
    private static bool Refine(ReadOnlySpan<Vector3> colors, ulong bits, ref Vector3 from, ref Vector3 to)
    {
        var (fromFrom, fromTo, toTo, fromSum, toSum) = (0f, 0f, 0f, Vector3.Zero, Vector3.Zero);
        for (var i = 0; i < colors.Length; i++)
        {
            // The part of the first end in each mixture: choices 0 and 1 are the ends themselves,
            // 2 is two thirds of the first, 3 one third.
            var share = (bits >> 32 + 2 * i & 3) switch { 0 => 1, 1 => 0, 2 => 2 / 3f, _ => 1 / 3f };
            var rest = 1 - share;
            (fromFrom, fromTo, toTo) = (fromFrom + share * share, fromTo + share * rest, toTo + rest * rest);
            (fromSum, toSum) = (fromSum + share * colors[i], toSum + rest * colors[i]);
        }

        // The determinant of the two equations. If all 16 pixels chose 2, it is (64/9) * (16/9) -
        // (32/9)² = 0, and dividing by it would give no usable ends.
        var size = fromFrom * toTo - fromTo * fromTo;
        if (size < 0.001f)
            return false;
        (from, to) = ((fromSum * toTo - toSum * fromTo) / size, (toSum * fromFrom - fromSum * fromTo) / size);
        return true;
    }

    /// <summary>Ends a step off in one part: rounding each by itself isn't the best for all.</summary>
    private static bool TryNeighbours(ReadOnlySpan<Vector3> colors, ref (ulong Bits, float Fault) best)
    {
        var before = best.Fault;
        foreach (var (shift, most) in Parts)
            for (var step = -1; step <= 1; step += 2)
            {
                // Read anew from the best for each step, so a gain just made is built upon.
                var (ends, part) = ((uint)best.Bits, (int)(best.Bits >> shift) & most);
                // A part past its range would carry into its neighbour: blue 31 + 1 would raise
                // green.
                if (part + step < 0 || part + step > most)
                    continue;
                // A negative step wraps around as uint, and the sum wraps back: -1 << 5 takes 32
                // off, one step of green.
                var next = Choose(colors, ends + (uint)(step << shift));
                if (next.Fault < best.Fault)
                    best = next;
            }

        return best.Fault < before;
    }

    private static uint Narrow(Vector3 color)
    {
        // Refined ends may lie outside 0 to 255, hence the clamp. 100 becomes 100 * 31 / 255 =
        // 12.2, so 12.
        static int To(float value, int most) => (int)Math.Clamp(MathF.Round(value * most / 255), 0, most);
        return Join(To(color.X, 31), To(color.Y, 63), To(color.Z, 31));
    }

    /// <summary>Ends that are no colours of the picture, but mix to one.</summary>
    private static uint PairOf(Vector3 color)
    {
        // The casts cut off fractions: a mean of 99.9 uses entry 99.
        var (red, green, blue) = (Fives[(int)color.X], Sixes[(int)color.Y], Fives[(int)color.Z]);
        return Join(red.First, green.First, blue.First) | Join(red.Second, green.Second, blue.Second) << 16;
    }

    /// <summary>
    /// Red takes bits 11 to 15, green 5 to 10, blue 0 to 4.
    /// </summary>
    private static uint Join(int red, int green, int blue) => (uint)(red << 11 | green << 5 | blue);

    private static (int First, int Second)[] FindPairs(int bits)
    {
        // Fills the low bits with the highest ones, so the range ends at 255: with five bits, 12
        // gives 96 | 3 = 99 and 31 gives 248 | 7 = 255.
        float Widen(int value) => value << 8 - bits | value >> 2 * bits - 8;
        var pairs = Enumerable.Range(0, 1 << bits)
            .SelectMany(first => Enumerable.Range(0, 1 << bits).Select(second => (First: first, Second: second)))
            .OrderBy(pair => Math.Abs(pair.First - pair.Second)) // cards mix near ones most exactly
            .ToArray();
        // MinBy keeps the first of equals, and rounding makes faults such as 0.2 and 0.4 equal, so
        // the sorting above lets the pair with the closer ends win.
        return [.. Enumerable.Range(0, 256).Select(value => pairs.MinBy(pair =>
            MathF.Round(Math.Abs((2 * Widen(pair.First) + Widen(pair.Second)) / 3 - value))))];
    }
}
