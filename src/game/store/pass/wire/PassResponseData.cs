/*
 * Holds the seasons read from the JSON key gamePassList; the list stays null when the key is
 * absent.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

public sealed class PassResponseData : IResponseData
{
    /// <summary>Only the first counts.</summary>
    [JsonPropertyName("gamePassList")]
    public List<PassData>? GamePassList { get; set; }
}
