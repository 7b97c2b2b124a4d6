/*
 * Lays out a table in memory: a byte for the column count, the column names, a type byte per
 * column, then the cells row after row.
 */
using System.Text;

namespace OrvoGame.Tests;

/// <summary>Writes a small table in its binary form; the first row tells the types.</summary>
internal static class TableFile
{
    public static byte[] Write(string[] columns, params object[][] rows)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write((byte)columns.Length);
        foreach (var column in columns)
            WriteText(writer, column);
        // Later rows must repeat this pattern of ints and strings, as their cells carry no type of
        // their own.
        foreach (var cell in rows[0])
            writer.Write((byte)(cell is int ? 1 : 5));
        foreach (var cell in rows.SelectMany(static row => row))
            if (cell is int number)
                writer.Write(number);
            else
                WriteText(writer, (string)cell);
        return stream.ToArray();
    }

    private static void WriteText(BinaryWriter writer, string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        // The prefix counts UTF-8 bytes, not characters: "é" counts as 2.
        writer.Write((short)bytes.Length);
        writer.Write(bytes);
    }
}
