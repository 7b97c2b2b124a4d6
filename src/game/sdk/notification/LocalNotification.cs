using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vesk;

/// <summary>A notification as the device's library takes it, and gives it back when it is tapped.</summary>
/// <param name="FireDate">Milliseconds since 1970, UTC.</param>
/// <param name="RepeatInterval">Milliseconds; 0 shows it once.</param>
public sealed record LocalNotification(int Id, string AlertTitle, string AlertBody, long FireDate, long RepeatInterval)
{
    public const int IDAll = -1;

    [JsonPropertyOrder(-1)]
    public int Id { get; } = Id >= 0 ? Id : throw new ArgumentException("id should not be negative.");

    public bool IsExact { get; init; }

    public bool AutoCancel { get; init; } = true;

    public string LargeIcon { get; init; } = "";

    public string SmallIcon { get; init; } = "";

    public string Tinker { get; init; } = "";

    public Dictionary<string, string> UserData { get; init; } = [];

    public static LocalNotification FromJson(string json) =>
        JsonSerializer.Deserialize<LocalNotification>(json, JsonSerializerOptions.Web)!;

    public string ToJson() => JsonSerializer.Serialize(this, JsonSerializerOptions.Web);
}
