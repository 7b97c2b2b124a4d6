/*
 * Maps the JSON reply of the notice request, which ServerNotice drops if the id, the text or the
 * version is null.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace OrvoGame.Http.Notify;

/// <summary>What the server wants all players to read.</summary>
public sealed class NotifyData : IResponseData
{
    [JsonPropertyName("id")]
    public string? NotifyId { get; init; }

    /// <summary>
    /// If false, ServerNotice lets the notice wait again even when its id is the one last shown.
    /// </summary>
    [JsonPropertyName("close_button_visible")]
    public bool CloseButtonIsShow { get; init; } = true;

    [JsonPropertyName("jump_button_visible")]
    public bool VersionButtonIsShow { get; init; }

    [JsonPropertyName("content")]
    public string? ContentText { get; init; }

    [JsonPropertyName("last_version")]
    public string? NewestVersion { get; init; }
}
