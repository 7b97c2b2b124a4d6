/*
 * Carries one currency's name, count and capacity in the source array of UserStatusData.
 */
using System.Text.Json.Serialization;

namespace OrvoGame.Http.UserStatusDataInfo;

public sealed record CurrencyDataInfo(
    [property: JsonPropertyName("currency")] string Currency,
    [property: JsonPropertyName("count")] int Count,
    [property: JsonPropertyName("capacity")] int Capacity);
