using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

/// <summary>The envelope of every answer of the game's server.</summary>
public sealed class ResponseData : IResponseData
{
    [JsonPropertyName("status")]
    public required StatusData Status { get; init; }

    [JsonPropertyName("data")]
    public JsonObject? Data { get; init; }

    public bool IsValid() => Status.Code == 0;

    public T? ParseData<T>()
        where T : class => Data?.Deserialize<T>(HttpJson.Options);

    public sealed class StatusData
    {
        [JsonPropertyName("code")]
        public int Code { get; init; }

        [JsonPropertyName("message")]
        public string? Message { get; init; }
    }
}
