using System.Text.Json.Serialization;

namespace OrvoGame.Http.UserStatusDataInfo;

/// <summary>Whether an area is open, and how many of its tiles are awake and asleep.</summary>
public sealed record FogStatusData(
    [property: JsonPropertyName("unlock")] int Unlock,
    [property: JsonPropertyName("cure")] int Cure,
    [property: JsonPropertyName("dead")] int Dead);
