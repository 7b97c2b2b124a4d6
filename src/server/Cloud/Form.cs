/*
 * Splits a multipart body at its boundary and keeps each part's bytes under the name in its
 * headers. The body is treated as text for the splitting and then turned back into the same bytes.
 */
using System.Net.Http.Headers;
using System.Text;

namespace Tolvan.Server;

internal static class Form
{
    private const string Disposition = "Content-Disposition:";

    /// <summary>The parts of a multipart form by their names; none when the body is something else.</summary>
    public static Dictionary<string, byte[]> Read(Call call)
    {
        var parts = new Dictionary<string, byte[]>();
        if (call.Request.Content?.Headers.ContentType is not { MediaType: "multipart/form-data" } type
            || type.Parameters.FirstOrDefault(static each => each.Name == "boundary")?.Value is not { } boundary)
            return parts;
        // Latin-1 has a letter for every byte.
        var pieces = ("\r\n" + Encoding.Latin1.GetString(call.Bytes)).Split("\r\n--" + boundary.Trim('"'));
        // The line break put in front lets the first boundary match like the others. Two parts
        // give four pieces: the text before them, both parts, and the closing dashes. Of parts
        // with the same name the first counts.
        foreach (var piece in pieces.Skip(1).SkipLast(1))
            if (piece.Split("\r\n\r\n", 2) is [var headers, var body] && NameIn(headers) is { } name)
                parts.TryAdd(name, Encoding.Latin1.GetBytes(body));
        return parts;
    }

    /// <summary>
    /// Null without a readable name, and Read then skips the part.
    /// </summary>
    private static string? NameIn(string headers) =>
        headers.Split("\r\n")
            .FirstOrDefault(static line => line.StartsWith(Disposition, StringComparison.OrdinalIgnoreCase)) is { } line
        && ContentDispositionHeaderValue.TryParse(line[Disposition.Length..], out var disposition)
            ? disposition.Name?.Trim('"')
            : null;
}
