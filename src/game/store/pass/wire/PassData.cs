using System.Text.Json.Serialization;

namespace Http.Data;

/// <summary>A season as the server announces it. Times are Unix seconds, compared with the device's clock.</summary>
public sealed class PassData
{
    [JsonPropertyName("id")]
    public int ID { get; set; }

    [JsonPropertyName("startTime")]
    public long StartTime { get; set; }

    [JsonPropertyName("endTime")]
    public long EndTime { get; set; }

    [JsonPropertyName("min_version_num")]
    public long MinVersionNum { get; set; }
}
