using System.Text.Json;

namespace Tolvan.Server;

internal static class Json
{
    /// <summary>A property KeyCount has the key "keyCount"; what a constructor asks for must be there.</summary>
    public static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    /// <summary>A file of content/server, by its name without ending.</summary>
    public static T ReadContent<T>(string name)
    {
        using var file = typeof(Json).Assembly.GetManifestResourceStream(name)!;
        return JsonSerializer.Deserialize<T>(file, Options)!;
    }
}
