/*
 * Pairs a level's id with its LevelCountData for UserStatusData's level array.
 */
using System.Text.Json.Serialization;

namespace OrvoGame.Http.UserStatusDataInfo;

public sealed record LevelDataInfo(
    [property: JsonPropertyName("id")] int LevelId,
    [property: JsonPropertyName("count")] LevelCountData Count);
