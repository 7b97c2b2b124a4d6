/*
 * Carries the score to the server under the name "score".
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

public sealed class PostActivityBoardScore : IRequestData
{
    [JsonPropertyName("score")]
    public long Score { get; set; }
}
