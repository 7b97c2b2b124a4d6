using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace OrvoGame.Http.Mail;

public sealed class RewardData
{
    /// <summary>Digits in quotes. Read as it comes, so that a wrong one spoils no other mail.</summary>
    [JsonPropertyName("obj_id")]
    public JsonElement RewardID { get; init; }

    [JsonPropertyName("obj_count")]
    public int RewardCount { get; init; }

    /// <summary>0 for what is no number.</summary>
    public int ParseID() =>
        int.TryParse(RewardID.ToString(), NumberStyles.None, CultureInfo.InvariantCulture, out var id) ? id : 0;
}
