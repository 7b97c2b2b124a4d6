/*
 * Forms the body of an account sign-in, whose login type is preset and whose token is required.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

public sealed class PostLoginFirebaseData : IRequestData
{
    [JsonPropertyName("login_type")]
    public string LoginType { get; init; } = "firebase";

    [JsonPropertyName("id_token")]
    public required string Token { get; init; }
}
