/*
 * Wraps the server's events; the list stays null when absent.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

public sealed class ActivityDataList : IResponseData
{
    [JsonPropertyName("eventList")]
    public List<ActivityData>? EventList { get; set; }
}
