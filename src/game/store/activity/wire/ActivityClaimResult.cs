/*
 * Tells ActivityLife whether a reward is still due, and which rank picks its tier.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

public sealed class ActivityClaimResult : IResponseData
{
    [JsonPropertyName("hasClaimed")]
    public bool HasClaimed { get; set; }

    [JsonPropertyName("userRank")]
    public int UserRank { get; set; }
}
