/*
 * Holds the star and finish numbers nested under count in LevelDataInfo.
 */
using System.Text.Json.Serialization;

namespace OrvoGame.Http.UserStatusDataInfo;

public sealed record LevelCountData(
    [property: JsonPropertyName("star")] int Star,
    [property: JsonPropertyName("finish")] int Finish);
