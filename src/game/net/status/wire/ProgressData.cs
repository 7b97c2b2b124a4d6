/*
 * Holds a current and max pair for MissionDataInfo and UserDataInfo.
 */
using System.Text.Json.Serialization;

namespace OrvoGame.Http.UserStatusDataInfo;

public sealed record ProgressData(
    [property: JsonPropertyName("current")] int Current,
    [property: JsonPropertyName("max")] int Max);
