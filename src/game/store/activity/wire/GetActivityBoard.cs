/*
 * Asks for a leaderboard, turning the chosen type into the server's word for it once, when the
 * request is made.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

public sealed class GetActivityBoard(GetActivityBoard.Type type) : IRequestData
{
    public enum Type
    {
        All,
        Top,
        My,
    }

    /// <summary>
    /// All gives null. The word is "top50" here, but "top_50" in the answer.
    /// </summary>
    [JsonPropertyName("type")]
    public string? RequestType { get; } = type switch
    {
        Type.Top => "top50",
        Type.My => "my",
        _ => null,
    };
}
