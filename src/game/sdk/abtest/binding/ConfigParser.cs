/*
 * Turns a JSON object into a record by reflection. ParseData hands over to Bind, which walks the
 * record's fields; GetKey chooses the fields and their keys, and SetField stores what Read makes
 * of the value. Read calls itself for array items and Fill for nested records.
 */
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using ABTest.Parser;
using OrvoGame.Player;

namespace OrvoGame.ABTest;

/// <summary>Converts what it can: plain values, arrays, and records whose fields name their keys in turn.</summary>
public sealed class ConfigParser : FieldBinder
{
    /// <param name="json">The object of parameters.</param>
    public static T ParseData<T>(string json)
        where T : class, new() => new ConfigParser().Bind<T>(json);

    protected override (string Name, bool AllowNull)? GetKey(FieldInfo field) =>
        field.GetCustomAttribute<ABTestAttribute>() is { } key && !IsTooNew(field) ? (key.Name, key.AllowNull) : null;

    protected override void SetField(object record, FieldInfo field, string name, JsonElement json)
    {
        var type = field.FieldType;
        // A bad int or bool isn't caught here. It ends the whole parse, or, inside a nested
        // record, costs the outer field that holds the record. Other types are logged and the next
        // field follows.
        try
        {
            if (Read(json, type) is { } value)
                field.SetValue(record, value);
        }
        catch (Exception exception) when (type != typeof(int) && type != typeof(bool))
        {
            Complain($"Parse property exception ({name}): {exception}");
        }
    }

    private static bool IsTooNew(FieldInfo field) =>
        field.GetCustomAttribute<MinVersionAttribute>() is { } min
        && PlayerManager.GetVersionInfo().InstallVersionIsLessThan(min.Version);

    private object? Read(JsonElement json, Type type)
    {
        if (json.ValueKind == JsonValueKind.Null && !type.IsValueType)
            return null;
        if (type == typeof(string))
            return json.ToString();
        if (type.IsValueType)
        {
            // Numbers pass through decimal: for an int field 2.5 becomes 2, rounded to even, and
            // the text "7" becomes 7.
            object plain = json.ValueKind switch
            {
                JsonValueKind.Number => json.GetDecimal(),
                JsonValueKind.String => json.GetString()!,
                _ => json.GetBoolean(),
            };
            return Convert.ChangeType(plain, type, CultureInfo.InvariantCulture);
        }
        if (type.GetElementType() is { } itemType)
        {
            var array = Array.CreateInstance(itemType, json.GetArrayLength());
            // A null item stays null in an array of texts or records.
            for (var i = 0; i < array.Length; i++)
                array.SetValue(Read(json[i], itemType), i);
            return array;
        }
        var record = Activator.CreateInstance(type)!;
        Fill(record, json);
        return record;
    }
}
