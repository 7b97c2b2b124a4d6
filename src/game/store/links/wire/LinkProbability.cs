using System.Text.Json.Serialization;

namespace Http.Data;

/// <param name="Prob">A threshold between 0 and 1.</param>
public sealed record LinkProbability(
    [property: JsonPropertyName("obj_count")] int Count, [property: JsonPropertyName("probability")] float Prob);
