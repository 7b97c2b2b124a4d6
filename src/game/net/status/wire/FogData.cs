using System.Text.Json.Serialization;

namespace OrvoGame.Http.UserStatusDataInfo;

/// <summary>Areas opened.</summary>
public sealed record FogData(
    [property: JsonPropertyName("free")] int Free,
    [property: JsonPropertyName("pay")] int Pay);
