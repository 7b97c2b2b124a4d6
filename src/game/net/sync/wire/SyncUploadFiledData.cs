/*
 * Holds the form fields of a signed S3 POST upload, whose JSON names, with their capitals and
 * hyphens, are the names the storage service expects.
 */
using System.Text.Json.Serialization;

namespace Http.Data;

/// <summary>The permit for an upload, handed back with the file as it came.</summary>
public sealed class SyncUploadFiledData
{
    [JsonPropertyName("Content-Type")]
    public string? ContentType { get; init; }

    [JsonPropertyName("Content-MD5")]
    public string? ContentMD5 { get; init; }

    [JsonPropertyName("key")]
    public string? Key { get; init; }

    [JsonPropertyName("AWSAccessKeyId")]
    public string? AWSAccessKeyID { get; init; }

    [JsonPropertyName("policy")]
    public string? Policy { get; init; }

    /// <summary>
    /// Computed over the policy, so a policy changed on the way would no longer match it.
    /// </summary>
    [JsonPropertyName("signature")]
    public string? Signature { get; init; }

    [JsonPropertyName("x-amz-security-token")]
    public string? SecurityToken { get; init; }
}
