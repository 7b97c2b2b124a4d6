using System.Text;

namespace OrvoFramework.Core.Security;

/// <summary>
/// The checksum of save files. Not the usual CRC-32: the register starts with up to four bytes of the
/// message itself, and no zeros follow the last one. Every stored save depends on it.
/// </summary>
public static class Crc32
{
    private const uint Polynomial = 0x04C11DB7;

    private static readonly uint[] Crc32Table = CreateTable();

    /// <summary>0 for a range outside the buffer.</summary>
    public static uint Calculate(byte[] buffer, int start, int length) =>
        start < 0 || length < 0 || length > buffer.Length - start ? 0 : Calculate(buffer.AsSpan(start, length));

    public static uint Calculate(byte[] buffer) => Calculate(buffer.AsSpan());

    public static uint Calculate(string text) => Calculate(Encoding.UTF8.GetBytes(text));

    /// <summary>Fails on fewer than four bytes, unless a zero ends the first load early.</summary>
    public static uint Calculate(ReadOnlySpan<byte> bytes)
    {
        var register = (uint)bytes[0] << 24;
        var position = 1;
        for (var shift = 16; shift >= 0 && bytes[position] != 0; shift -= 8)
            register |= (uint)bytes[position++] << shift;

        register = ~register;
        foreach (var next in bytes[position..])
            register = (register << 8 | next) ^ Crc32Table[register >> 24];
        return ~register;
    }

    private static uint[] CreateTable()
    {
        var table = new uint[256];
        for (var i = 0u; i < table.Length; i++)
        {
            var value = i << 24;
            for (var bit = 0; bit < 8; bit++)
                value = (value & 0x80000000) != 0 ? value << 1 ^ Polynomial : value << 1;
            table[i] = value;
        }
        return table;
    }
}
