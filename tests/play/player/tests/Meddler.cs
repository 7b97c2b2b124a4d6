namespace Tolvan.Play.Tests;

/// <summary>Delays or changes the built-in server's answers. No socket is crossed, so every run is the same.</summary>
/// <param name="meddle">Gets the path and the answer.</param>
public sealed class Meddler(IServer server, Func<string, HttpResponseMessage, Task> meddle) : IServer
{
    public string Address => server.Address;

    public HttpMessageHandler Connect() => new Handler(server.Connect(), meddle);

    private sealed class Handler(HttpMessageHandler inner, Func<string, HttpResponseMessage, Task> meddle)
        : DelegatingHandler(inner)
    {
        protected override async Task<HttpResponseMessage> SendAsync(
            HttpRequestMessage request, CancellationToken token)
        {
            var answer = await base.SendAsync(request, token).ConfigureAwait(false);
            await meddle(request.RequestUri!.AbsolutePath, answer).WaitAsync(token).ConfigureAwait(false);
            return answer;
        }
    }
}
