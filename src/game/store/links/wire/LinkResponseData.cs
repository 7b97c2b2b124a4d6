/*
 * The server's answer about a link, read from JSON by the names given here.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

/// <summary>What a link pays, and whether this player may still have it.</summary>
public sealed class LinkResponseData : IResponseData
{
    /// <summary>
    /// Decides how LinkGift reads Rewards; an unknown type pays nothing.
    /// </summary>
    [JsonPropertyName("bonus_type")]
    public string? Type { get; init; }

    [JsonPropertyName("status")]
    public string? Status { get; init; }

    [JsonPropertyName("min_version_num")]
    public int MinVersionNum { get; init; }

    [JsonPropertyName("allowance_remain")]
    public int AllowanceRemain { get; init; }

    /// <summary>
    /// The list and its entries can be null; LinkGift takes a missing list as empty and refuses it.
    /// </summary>
    [JsonPropertyName("obj_list")]
    public LinkRewardData?[]? Rewards { get; init; }

    [JsonPropertyName("received")]
    public bool Received { get; init; }
}
