using System.Text.Json.Serialization;

namespace Http.Data;

public sealed class PostActivityBoardScore : IRequestData
{
    [JsonPropertyName("score")]
    public long Score { get; set; }
}
