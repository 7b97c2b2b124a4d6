/*
 * Body of a claim, with its count sent as obj_count.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace Http.Data;

public sealed record LinkPostData([property: JsonPropertyName("obj_count")] int Count) : IRequestData;
