/*
 * Carries the answer to a sign-in; the user and the sync data may each be null.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

public sealed class LoginData : IResponseData
{
    [JsonPropertyName("user")]
    public UserData? User { get; init; }

    [JsonPropertyName("userData")]
    public SyncData? Sync { get; init; }
}
