using System.Text.Json;
using System.Web;

namespace Tolvan.Server;

/// <summary>One request. All of it but <see cref="User"/> and the time comes from outside.</summary>
internal sealed class Call(HttpRequestMessage request, byte[] bytes, DateTime now)
{
    public HttpRequestMessage Request => request;

    public byte[] Bytes => bytes;

    /// <summary>UTC.</summary>
    public DateTime Now => now;

    public long UnixNow => (long)(now - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Digits given out by the server; empty without a login.</summary>
    public string User { get; set; } = "";

    /// <summary>What stood in place of the route's {0}.</summary>
    public string Argument { get; set; } = "";

    /// <summary>Scheme and host under which the caller has reached us.</summary>
    public string Origin => request.RequestUri!.GetLeftPart(UriPartial.Authority);

    /// <summary>The game writes the keys of its records in quotes; either form is found.</summary>
    public string Query(string name)
    {
        var query = HttpUtility.ParseQueryString(request.RequestUri!.Query);
        return query[name] ?? query[$"\"{name}\""] ?? "";
    }

    public string Header(string name) =>
        request.Headers.TryGetValues(name, out var values) ? string.Join("; ", values) : "";

    /// <summary>A body that is no such record refuses the request.</summary>
    public T Body<T>() => JsonSerializer.Deserialize<T>(bytes, Json.Options) ?? throw new JsonException();
}
