/*
 * Answers a PostSyncUploadData request with the address to send the file to, the fields to send
 * along and the later address.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

/// <summary>The place for one upload.</summary>
public sealed class SyncUploadData : IResponseData
{
    [JsonPropertyName("url")]
    public string? UploadUrl { get; init; }

    [JsonPropertyName("fields")]
    public SyncUploadFiledData? Filed { get; init; }

    [JsonPropertyName("full_url")]
    public string? DownloadUrl { get; init; }
}
