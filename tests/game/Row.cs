/*
 * Turns an object into a table line by reflection, one entry per public property.
 */
using OrvoFramework.Game;

namespace OrvoGame.Tests;

internal static class Row
{
    /// <summary>A table row from an object whose properties are its columns.</summary>
    public static DataLine Of<T>(T cells)
    {
        var line = new DataLine();
        // A value that is neither string nor bool is unboxed as int, so a long, a double or a null
        // throws.
        foreach (var property in typeof(T).GetProperties())
            line.Add(property.Name, property.GetValue(cells) switch
            {
                string text => new DataEntity<string>(text),
                bool flag => new DataEntity<bool>(flag),
                var number => new DataEntity<int>((int)number!),
            });
        return line;
    }
}
