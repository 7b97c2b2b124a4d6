/*
 * Wraps each answer as JSON with a status and the data. A refusal also goes out as HTTP 200 with
 * null data, so callers must read the code in the body.
 */
using System.Text;
using System.Text.Json;

namespace Tolvan.Server;

/// <summary>Answers in their envelope.</summary>
internal static class Reply
{
    public static HttpResponseMessage Data(object? data) => Wrap(Status.Ok, "ok", data);

    public static HttpResponseMessage Refuse(Status status, string message) => Wrap(status, message, null);

    private static HttpResponseMessage Wrap(Status code, string message, object? data)
    {
        var text = JsonSerializer.Serialize(new { status = new { code, message }, data }, Json.Options);
        return new HttpResponseMessage { Content = new StringContent(text, Encoding.UTF8, "application/json") };
    }
}
