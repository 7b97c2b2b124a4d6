/*
 * Carries the counters, the archive address and the version details that a response brings, under
 * the same JSON names that PostSyncData uses for those it sends. A count missing from the JSON
 * stays 0, and the other members stay null.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

/// <summary>The server's summary of its save.</summary>
public sealed class SyncData : IResponseData
{
    [JsonPropertyName("keyCount")]
    public int KeyCount { get; init; }

    [JsonPropertyName("npcCount")]
    public int NpcCount { get; init; }

    [JsonPropertyName("point")]
    public int Point { get; init; }

    [JsonPropertyName("gemCount")]
    public int GemCount { get; init; }

    [JsonPropertyName("gameTime")]
    public int GameTime { get; init; }

    [JsonPropertyName("gameData")]
    public string? ArchiveUrl { get; init; }

    [JsonPropertyName("gameDataVersion")]
    public string? DataVersion { get; init; }

    [JsonPropertyName("versionRange")]
    public List<string>? VersionRange { get; init; }
}
