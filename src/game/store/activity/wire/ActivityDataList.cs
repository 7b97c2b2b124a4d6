using System.Text.Json.Serialization;

namespace Http.Data;

public sealed class ActivityDataList : IResponseData
{
    [JsonPropertyName("eventList")]
    public List<ActivityData>? EventList { get; set; }
}
