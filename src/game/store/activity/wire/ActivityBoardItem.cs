/*
 * Holds one leaderboard row; a missing user stays null, and missing numbers stay 0.
 */
using System.Text.Json.Serialization;

namespace Http.Data;

public sealed class ActivityBoardItem
{
    [JsonPropertyName("user")]
    public UserData? User { get; set; }

    [JsonPropertyName("score")]
    public long Score { get; set; }

    /// <summary>1 is the best.</summary>
    [JsonPropertyName("rank")]
    public int Rank { get; set; }
}
