using System.Globalization;
using System.Text;
using System.Text.Json;

namespace ABTest;

/// <summary>JSON without the serializer, whose first use would hold up the start.</summary>
internal static class JsonExtension
{
    /// <summary>Null when the key is missing, or this is no object.</summary>
    public static JsonElement? Find(this JsonElement obj, string key) =>
        obj.ValueKind == JsonValueKind.Object && obj.TryGetProperty(key, out var value) ? value : null;

    public static JsonElement? GetJObject(this JsonElement obj, string key) =>
        obj.Find(key) is { ValueKind: JsonValueKind.Object } value ? value : null;

    public static string GetString(this JsonElement obj, string key, string defValue) =>
        obj.Find(key) is { ValueKind: not JsonValueKind.Null } value ? value.ToString() : defValue;

    /// <summary>Of a number or a text that holds one; a fraction is dropped.</summary>
    public static int GetInt(this JsonElement obj, string key, int defValue) =>
        double.TryParse(obj.GetString(key, ""), CultureInfo.InvariantCulture, out var value) ? (int)value : defValue;

    public static string Write(Action<Utf8JsonWriter> write)
    {
        var bytes = new MemoryStream();
        using (var json = new Utf8JsonWriter(bytes))
            write(json);
        return Encoding.UTF8.GetString(bytes.ToArray());
    }
}
