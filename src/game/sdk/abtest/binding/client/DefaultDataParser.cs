/*
 * Fills a record from a whole configuration, of which it reads only the data object. Bind walks
 * the fields, GetKey leaves out those that a gate forbids, and SetField gives each JSON value one
 * type and stores it only if the field has exactly that type.
 */
using System.Reflection;
using System.Text.Json;

namespace ABTest.Parser;

/// <summary>Takes plain values only, and only into fields of their own type.</summary>
public sealed class DefaultDataParser : FieldBinder, IDataParser
{
    public T Parse<T>(string json)
        where T : class, new() => Bind<T>(json);

    /// <summary>
    /// Without this key the call throws, and Bind returns the record with its defaults.
    /// </summary>
    protected override JsonElement GetParameters(JsonElement root) => root.GetProperty(ABTestDefine.JsonParseDataKey);

    protected override (string Name, bool AllowNull)? GetKey(FieldInfo field) =>
        field.GetCustomAttribute<ABTestAttribute>() is { } key
        && field.GetCustomAttributes<CustomAbTestAttribute>().All(static gate => gate.IsAllow())
            ? (key.Name, key.AllowNull)
            : null;

    protected override void SetField(object record, FieldInfo field, string name, JsonElement json)
    {
        var type = field.FieldType;
        // The order of the cases counts: 1.5 becomes a double, while 1 becomes an int, a bool or
        // else a long, depending on the field. So 1 is refused for a double field.
        object value = json.ValueKind switch
        {
            JsonValueKind.String => json.GetString()!,
            JsonValueKind.True or JsonValueKind.False => json.GetBoolean(),
            JsonValueKind.Number when !json.TryGetInt64(out _) => json.GetDouble(),
            JsonValueKind.Number when type == typeof(int) => json.GetInt32(),
            JsonValueKind.Number when type == typeof(bool) => json.GetInt64() != 0,
            JsonValueKind.Number => json.GetInt64(),
            _ => throw new JsonException($"{name} is no plain value."),
        };
        if (value.GetType() == type)
            field.SetValue(record, value);
        else
            Complain($"Cannot match type in property name = {name}(from {value.GetType().Name} to {type.Name})");
    }
}
