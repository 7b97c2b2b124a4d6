using System.Reflection;
using System.Text.Json;

namespace ABTest.Parser;

/// <summary>Fills a record's public fields with parameters. Never throws: the rest keep their defaults.</summary>
public abstract class FieldBinder
{
    protected static void Complain(string message) => Log.Error("ABTestData.Parse Error. " + message);

    protected T Bind<T>(string json)
        where T : class, new()
    {
        var record = new T();
        try
        {
            using var document = JsonDocument.Parse(json);
            Fill(record, GetParameters(document.RootElement));
        }
        catch (Exception exception)
        {
            Log.Error($"ABTestData Parse Error: {exception}");
        }
        return record;
    }

    protected void Fill(object record, JsonElement parameters)
    {
        foreach (var field in record.GetType().GetFields())
        {
            if (GetKey(field) is not var (name, allowNull))
                continue;
            if (parameters.TryGetProperty(name, out var value))
                SetField(record, field, name, value);
            else if (!allowNull)
                Complain("Cannot parse property name = " + name);
        }
    }

    protected virtual JsonElement GetParameters(JsonElement root) => root;

    /// <summary>Null for a field that is left alone.</summary>
    protected abstract (string Name, bool AllowNull)? GetKey(FieldInfo field);

    /// <summary>Throwing leaves all later fields alone too.</summary>
    protected abstract void SetField(object record, FieldInfo field, string name, JsonElement json);
}
