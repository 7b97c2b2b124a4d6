/*
 * Reads and writes small values in the field order that bundle data uses, and refuses counts the
 * input can't hold.
 */
namespace Tolvan.Engine;

internal static class BinaryExtensions
{
    /// <summary>
    /// Of things that follow, each at least a byte long: a damaged file must not make room for more than it can hold.
    /// </summary>
    public static int ReadCount(this BinaryReader input)
    {
        // With 10 bytes left, 10 passes, while 11 and -1 throw before anything is allocated. The
        // stream must know its length, so a decompressing one won't do.
        var count = input.ReadInt32();
        return count >= 0 && count <= input.BaseStream.Length - input.BaseStream.Position
            ? count
            : throw new InvalidDataException($"{count} things can't follow.");
    }

    public static Vector2 ReadVector2(this BinaryReader input) => new(input.ReadSingle(), input.ReadSingle());

    public static Rect ReadRect(this BinaryReader input) =>
        new(input.ReadSingle(), input.ReadSingle(), input.ReadSingle(), input.ReadSingle());

    public static Color ReadColor(this BinaryReader input) =>
        new(input.ReadSingle(), input.ReadSingle(), input.ReadSingle(), input.ReadSingle());

    public static void Write(this BinaryWriter output, params ReadOnlySpan<float> numbers)
    {
        // The writer's own Write(float) is preferred to this extension, so the call doesn't
        // recurse.
        foreach (var number in numbers)
            output.Write(number);
    }

    public static void Write(this BinaryWriter output, Rect rect) =>
        output.Write(rect.X, rect.Y, rect.Width, rect.Height);

    public static byte[] ReadBytes(this Stream input, int count)
    {
        // The array may start with leftover memory, because ReadExactly fills it all or throws.
        var bytes = GC.AllocateUninitializedArray<byte>(count);
        input.ReadExactly(bytes);
        return bytes;
    }
}
