/*
 * Pairs an area's id with its FogStatusData for UserStatusData's fog array.
 */
using System.Text.Json.Serialization;

namespace OrvoGame.Http.UserStatusDataInfo;

public sealed record FogDataInfo(
    [property: JsonPropertyName("id")] int FogId,
    [property: JsonPropertyName("status")] FogStatusData Status);
