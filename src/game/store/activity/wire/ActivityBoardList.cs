using System.Text.Json.Serialization;

namespace Http.Data;

public sealed class ActivityBoardList
{
    [JsonPropertyName("leaderboard")]
    public List<ActivityBoardItem>? LeaderBoard { get; set; }

    /// <summary>The index of the player's own row.</summary>
    [JsonPropertyName("pos")]
    public int Pos { get; set; }
}
