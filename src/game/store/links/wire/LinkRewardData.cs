using System.Text.Json.Serialization;

namespace Http.Data;

public sealed class LinkRewardData
{
    /// <summary>Of a thing, or of an offer of the gem store.</summary>
    [JsonPropertyName("obj_id")]
    public string? Id { get; init; }

    [JsonPropertyName("obj_count")]
    public int Count { get; init; }

    [JsonPropertyName("type")]
    public string? Type { get; init; }

    [JsonPropertyName("probability_list")]
    public LinkProbability?[]? Probabilities { get; init; }

    /// <summary>The lowest threshold that the draw doesn't pass, else the highest; 0 without any.</summary>
    public int GetCountByProb()
    {
        var rows = (Probabilities ?? []).OfType<LinkProbability>().OrderBy(static row => row.Prob).ToList();
        var draw = Host.Random.Range(0, 100) / 100f;
        return (rows.Find(row => draw <= row.Prob) ?? rows.LastOrDefault())?.Count ?? 0;
    }
}
