/*
 * Forms the body of a sign-in by device id.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

public sealed class PostLoginLUIDData : IRequestData
{
    [JsonPropertyName("luid")]
    public required string LUID { get; init; }
}
