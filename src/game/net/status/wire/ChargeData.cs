using System.Text.Json.Serialization;

namespace OrvoGame.Http.UserStatusDataInfo;

/// <summary>Purchases, and the sum of their prices.</summary>
public sealed record ChargeData(
    [property: JsonPropertyName("count")] float Count,
    [property: JsonPropertyName("num")] float Num);
