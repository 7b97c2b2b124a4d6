using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

/// <summary>Makes an uploaded file the cloud save.</summary>
public sealed record PostSyncData(
    [property: JsonPropertyName("luid")] string LUID,
    [property: JsonPropertyName("keyCount")] int KeyCount,
    [property: JsonPropertyName("npcCount")] int NpcCount,
    [property: JsonPropertyName("point")] int Point,
    [property: JsonPropertyName("gemCount")] int GemCount,
    [property: JsonPropertyName("gameTime")] int GameTime,
    [property: JsonPropertyName("gameData")] string ArchiveUrl) : IRequestData;
