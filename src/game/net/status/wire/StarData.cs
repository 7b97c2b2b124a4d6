/*
 * Splits stars into camp and level, sent under UserDataInfo's star.
 */
using System.Text.Json.Serialization;

namespace OrvoGame.Http.UserStatusDataInfo;

public sealed record StarData(
    [property: JsonPropertyName("camp")] int Camp,
    [property: JsonPropertyName("level")] int Level);
