using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

/// <summary>Asks for a place to upload a file to.</summary>
public sealed record PostSyncUploadData(
    [property: JsonPropertyName("md5")] string MD5,
    [property: JsonPropertyName("content_type")] string ContentType,
    [property: JsonPropertyName("ext")] string Ext) : IRequestData;
