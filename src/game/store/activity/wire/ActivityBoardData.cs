/*
 * Holds a leaderboard answer as two separate lists; one that the JSON leaves out stays null.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

public sealed class ActivityBoardData : IResponseData
{
    [JsonPropertyName("top_50")]
    public ActivityBoardList? Top { get; set; }

    /// <summary>The rows around the player.</summary>
    [JsonPropertyName("my")]
    public ActivityBoardList? My { get; set; }
}
