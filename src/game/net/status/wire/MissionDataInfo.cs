/*
 * Pairs a mission's id with its ProgressData for UserStatusData's mission array.
 */
using System.Text.Json.Serialization;

namespace OrvoGame.Http.UserStatusDataInfo;

public sealed record MissionDataInfo(
    [property: JsonPropertyName("id")] int MissionId,
    [property: JsonPropertyName("progress")] ProgressData Progress);
