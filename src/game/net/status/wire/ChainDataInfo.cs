using System.Text.Json.Serialization;

namespace OrvoGame.Http.UserStatusDataInfo;

/// <summary>The workers or things of one chain, counted under "lv1", "lv2" and so on.</summary>
public sealed record ChainDataInfo(
    [property: JsonPropertyName("id")] int ChainId,
    [property: JsonPropertyName("count")] OrderedDictionary<string, int> Count);
