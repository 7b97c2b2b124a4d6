/*
 * Turns the text of a table cell into the bytes of its column's type. Write chooses by type, and
 * for a list WriteArray calls it again for each item. An empty cell is valid throughout and
 * becomes zero, false, an empty text or an empty list. Lengths and counts stand before what they
 * measure and are checked against the size of their field first.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace Tolvan.Content.Tables;

/// <summary>Writes one cell by the type of its column. Throws a FormatException that names what is wrong.</summary>
internal static class CellWriter
{
    public static void Write(BinaryWriter output, DataType type, string cell)
    {
        switch (type)
        {
            case DataType.Int:
                output.Write(Number<int>(cell));
                break;
            case DataType.Short:
                output.Write(Number<short>(cell));
                break;
            case DataType.Byte:
                output.Write(Number<byte>(cell));
                break;
            case DataType.Bool:
                output.Write(cell is "true" or "false" or ""
                    ? cell == "true"
                    : throw new FormatException($"'{cell}' is not true or false"));
                break;
            case DataType.String:
                WriteText(output, cell);
                break;
            case DataType.BigInt:
                WriteBigNumber(output, cell.Length == 0 ? "0" : cell);
                break;
            default:
                // Maps a list type to that of its items by its distance from IntArray, so both
                // groups in DataType must keep the same order. A type without a case of its own
                // lands here too.
                WriteArray(output, type - DataType.IntArray + DataType.Int, cell);
                break;
        }
    }

    public static void WriteText(BinaryWriter output, string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        if (bytes.Length > short.MaxValue)
            throw new FormatException($"{bytes.Length} bytes, a text holds at most {short.MaxValue}");
        output.Write((short)bytes.Length);
        output.Write(bytes);
    }

    /// <summary>
    /// BigInteger only chooses the message: 300 in a byte column is out of range, `abc` is no
    /// number.
    /// </summary>
    private static T Number<T>(string cell) where T : INumber<T>, IMinMaxValue<T> =>
        cell.Length == 0 ? T.Zero
        : T.TryParse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number
        : BigInteger.TryParse(cell, out _) ? throw new FormatException($"{cell} is not {T.MinValue} to {T.MaxValue}")
        : throw new FormatException($"'{cell}' is not a whole number");

    private static void WriteBigNumber(BinaryWriter output, string cell)
    {
        try
        {
            // Called only for its exception; what gets written is the text of the cell.
            BigNumHelper.ToBigInt(cell);
        }
        catch (FormatException)
        {
            throw new FormatException($"'{cell}' is not a number like 12, 1.5K or 3AA");
        }
        if (cell.Length > byte.MaxValue)
            throw new FormatException($"{cell.Length} digits, a big number has at most {byte.MaxValue}");
        output.Write((byte)cell.Length);
        // ASCII makes one byte of each character, which is why cell.Length can serve as the
        // length.
        output.Write(Encoding.ASCII.GetBytes(cell));
    }

    private static void WriteArray(BinaryWriter output, DataType element, string cell)
    {
        // Split would make one empty item of an empty cell. Between commas an empty item stays, so
        // `1,,3` gives 1, 0, 3 in a list of numbers.
        string[] parts = cell.Length == 0 ? [] : cell.Split(',', StringSplitOptions.TrimEntries);
        if (parts.Length > byte.MaxValue)
            throw new FormatException($"{parts.Length} items, a list holds at most {byte.MaxValue}");
        output.Write((byte)parts.Length);
        foreach (var part in parts)
            Write(output, element, part);
    }
}
