using System.Text.Json.Serialization;
using OrvoGame.Player;

namespace Http.Data;

/// <summary>A season or an event as announced. Times are Unix seconds, compared with the device's clock.</summary>
public abstract class TermData
{
    [JsonPropertyName("id")]
    public int ID { get; set; }

    [JsonPropertyName("startTime")]
    public long StartTime { get; set; }

    [JsonPropertyName("endTime")]
    public long EndTime { get; set; }

    [JsonPropertyName("min_version_num")]
    public long MinVersionNum { get; set; }

    public bool IsVersionMatch() => PlayerManager.GetVersionInfo().CurrentVersionCode >= MinVersionNum;
}
