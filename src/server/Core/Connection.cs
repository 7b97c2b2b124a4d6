/*
 * Stands in for the network below an HttpClient and passes requests straight to the server object.
 * Cookies from answers are stored and sent with later requests, which keeps the player logged in
 * as long as this handler is used.
 */
using System.Net;

namespace Tolvan.Server;

/// <summary>Does what the network would: it carries requests and keeps the cookies.</summary>
internal sealed class Connection(BuiltInServer server) : HttpMessageHandler
{
    private readonly CookieContainer _cookies = new();

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token)
    {
        var address = request.RequestUri!;
        // Other hosts fail with the exception that HttpClient callers know from a broken
        // connection.
        if (address.GetLeftPart(UriPartial.Authority) != server.Address)
            throw new HttpRequestException($"No way to {address.Host}.");
        if (_cookies.GetCookieHeader(address) is { Length: > 0 } cookies)
            request.Headers.Add("Cookie", cookies);
        var response = await server.AnswerAsync(request).ConfigureAwait(false);
        if (response.Headers.TryGetValues("Set-Cookie", out var values))
            foreach (var value in values)
                _cookies.SetCookies(address, value);
        return response;
    }
}
