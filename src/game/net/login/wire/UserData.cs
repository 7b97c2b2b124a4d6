/*
 * Holds the user's id as the server gives it, or null.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

public sealed class UserData : IResponseData
{
    [JsonPropertyName("user_id")]
    public string? UserID { get; init; }
}
