using System.Text.Json;

namespace OrvoFramework.Core.Net.Http;

/// <summary>The whole body of an answer, whatever its HTTP status.</summary>
public sealed record StringResponseData(string Content) : IResponseData
{
    public T? ParseData<T>()
        where T : class => Content.Length == 0 ? null : JsonSerializer.Deserialize<T>(Content, HttpJson.Options);
}
