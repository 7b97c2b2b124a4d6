/*
 * Type codes as stored in table files, so the numbers must stay.
 */
namespace OrvoFramework.Game;

public enum DataType : byte
{
    Int = 1,
    Short = 2,
    Byte = 3,
    Bool = 4,
    String = 5,
    BigInt = 6,
    IntArray = 7,
    ShortArray = 8,
    ByteArray = 9,
    BoolArray = 10,
    StringArray = 11,
}
