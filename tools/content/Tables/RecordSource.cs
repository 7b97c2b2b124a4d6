/*
 * Turns the properties of one JSON object into a table with a column for each and a single row of
 * their values as text. Numbers become Int columns, the rest String. A record that can't be read
 * or parsed is reported and gives null.
 */
using System.Text.Json;
using OrvoFramework.Game;

namespace Tolvan.Content.Tables;

/// <summary>Reads a JSON record as a table of one row, so that the same checks fit it.</summary>
public static class RecordSource
{
    public static Table? Read(string contentFolder, string name, Report report)
    {
        var file = $"data/data/{name}.json";
        var place = new Place($"content/{file}", 0);
        try
        {
            using var record = JsonDocument.Parse(File.ReadAllText(Path.Combine(contentFolder, file)));
            // EnumerateObject throws InvalidOperationException when the root is no object; the
            // catch below reports that too.
            var values = record.RootElement.EnumerateObject().ToArray();
            var table = new Table(name, place, [.. values.Select(value => new Column(value.Name, Type(value.Value)))]);
            table.Add(new Row(table, place, [.. values.Select(value => Cell(value.Value))]), report);
            return table;
        }
        catch (Exception fault) when (fault is IOException or JsonException or InvalidOperationException)
        {
            report.Error(place, fault is IOException ? "the record is missing" : fault.Message);
            return null;
        }
    }

    private static DataType Type(JsonElement value) =>
        value.ValueKind == JsonValueKind.Number ? DataType.Int : DataType.String;

    /// <summary>
    /// Items are joined by commas, which Row.List splits again: [1, 2] becomes 1,2.
    /// </summary>
    private static string Cell(JsonElement value) =>
        value.ValueKind == JsonValueKind.Array ? string.Join(',', value.EnumerateArray()) : value.ToString();
}
