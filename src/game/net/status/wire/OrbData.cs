/*
 * Holds two whole numbers, sent under orb within UserDataInfo.
 */
using System.Text.Json.Serialization;

namespace OrvoGame.Http.UserStatusDataInfo;

public sealed record OrbData(
    [property: JsonPropertyName("count")] int Count,
    [property: JsonPropertyName("value")] int Value);
