/*
 * Splits an answer into its status and a JSON object, which stays unparsed until ParseData turns
 * it, or one section of it, into a record.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;
using OrvoGame.Http;

namespace Http.Data;

/// <summary>The envelope of every answer of the game's server.</summary>
public sealed class ResponseData : IResponseData
{
    [JsonPropertyName("status")]
    public required StatusData Status { get; init; }

    [JsonPropertyName("data")]
    public JsonObject? Data { get; init; }

    /// <summary>
    /// Looks at the status alone: an answer with code 0 and no data is valid too, and ParseData
    /// then gives null.
    /// </summary>
    public bool IsValid() => Status.Code == 0;

    /// <summary>
    /// Without a section, all of Data is read. Absent data or a missing section gives null, while
    /// JSON that doesn't fit T throws a JsonException.
    /// </summary>
    public T? ParseData<T>(string? section = null)
        where T : class =>
        (string.IsNullOrEmpty(section) ? Data : Data?[section])?.Deserialize<T>(HttpJson.Options);

    public sealed class StatusData
    {
        [JsonPropertyName("code")]
        public int Code { get; init; }

        [JsonPropertyName("message")]
        public string? Message { get; init; }
    }

    /// <summary>What the server means by the codes that end a login.</summary>
    public static class HttpCodeMsg
    {
        public static readonly IReadOnlyDictionary<int, string> Message = new Dictionary<int, string>
        {
            [HttpServerErrorEvent.NotLoggedIn] = "该接口要求登录, 但用户未登录",
            [HttpServerErrorEvent.ForcedOffline] = "该接口要求登录, 但用户未登录或被踢下线",
        };
    }
}
