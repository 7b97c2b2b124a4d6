/*
 * Groups the player-wide figures sent under user in UserStatusData; its level is a single
 * ProgressData, while the report's own level is an array.
 */
using System.Text.Json.Serialization;

namespace OrvoGame.Http.UserStatusDataInfo;

public sealed record UserDataInfo(
    [property: JsonPropertyName("magic_power")] int MagicPower,
    [property: JsonPropertyName("user_power")] int UserPower,
    [property: JsonPropertyName("star")] StarData Star,
    [property: JsonPropertyName("fog")] FogData Fog,
    [property: JsonPropertyName("level")] ProgressData Level,
    [property: JsonPropertyName("charge")] ChargeData Charge,
    [property: JsonPropertyName("orb")] OrbData Orb);
