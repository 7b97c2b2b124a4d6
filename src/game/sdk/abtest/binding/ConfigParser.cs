using System.Globalization;
using System.Reflection;
using System.Text.Json;
using OrvoGame.Player;

namespace OrvoGame.ABTest;

/// <summary>
/// Fills a record's public fields with parameters, and converts what it can: plain values, arrays, and records whose
/// fields name their keys in turn. Never throws: the rest keep their defaults.
/// </summary>
public static class ConfigParser
{
    /// <param name="json">The object of parameters.</param>
    public static T ParseData<T>(string json)
        where T : class, new()
    {
        var record = new T();
        try
        {
            using var document = JsonDocument.Parse(json);
            Fill(record, document.RootElement);
        }
        catch (Exception exception)
        {
            Log.Error($"ABTestData Parse Error: {exception}");
        }
        return record;
    }

    private static void Fill(object record, JsonElement parameters)
    {
        foreach (var field in record.GetType().GetFields())
        {
            if (field.GetCustomAttribute<ABTestAttribute>() is not { } key || IsTooNew(field))
                continue;
            if (parameters.TryGetProperty(key.Name, out var value))
                SetField(record, field, key.Name, value);
            else if (!key.AllowNull)
                Complain("Cannot parse property name = " + key.Name);
        }
    }

    /// <summary>A number or a flag that can't be read leaves all later fields alone too.</summary>
    private static void SetField(object record, FieldInfo field, string name, JsonElement json)
    {
        var type = field.FieldType;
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

    private static object? Read(JsonElement json, Type type)
    {
        if (json.ValueKind == JsonValueKind.Null && !type.IsValueType)
            return null;
        if (type == typeof(string))
            return json.ToString();
        if (type.IsValueType)
        {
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
            for (var i = 0; i < array.Length; i++)
                array.SetValue(Read(json[i], itemType), i);
            return array;
        }
        var record = Activator.CreateInstance(type)!;
        Fill(record, json);
        return record;
    }

    private static void Complain(string message) => Log.Error("ABTestData.Parse Error. " + message);
}
