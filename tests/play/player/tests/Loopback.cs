/*
 * Puts the built-in server behind an HttpListener on a local port, so that the game's requests
 * cross a real socket. The constructor opens the port, starts Listen in the background and then
 * points the host variables at the address. Serve handles each request in a task of its own: it
 * records it, asks Troubles and then Impostor, and otherwise lets the server answer. The host
 * variables and the HTTP time limit belong to the whole process, so Dispose clears the former and
 * restores the latter.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Runtime.CompilerServices;
using OrvoFramework.Core.Net.Http;
using OrvoGame;
using Tolvan.Server;

namespace Tolvan.Play.Tests;

/// <summary>
/// The built-in server behind a real socket. While it exists it is the game's host: make it before the player.
/// </summary>
public sealed class Loopback : IDisposable
{
    private readonly HttpListener _listener = Open();
    private readonly Folders _folders = Folders.Temporary();
    private readonly BuiltInServer _server;
    /// <summary>
    /// Read when the object is made, so a test may change the limit afterwards and Dispose brings
    /// the old one back.
    /// </summary>
    private readonly TimeSpan _usualLimit = HttpClientFactory.TimeLimit;

    public Loopback(bool isDevelopment = true)
    {
        _server = new BuiltInServer(new ServerSetup(Clock, _folders, Configure.Http.SIGN_KEY, isDevelopment));
        Address = _listener.Prefixes.Single().TrimEnd('/');
        _ = Task.Run(Listen);
        SetHost(Address);
    }

    public string Address { get; }

    /// <summary>Where the server keeps what it remembers.</summary>
    public string Folder => Path.Combine(_folders.Persistent, "server");

    /// <summary>The server's own.</summary>
    public HandClock Clock { get; } = new();

    /// <summary>All that arrived, in order.</summary>
    public ConcurrentQueue<HttpRequestMessage> Requests { get; } = new();

    /// <summary>Asked for every request, on another thread.</summary>
    public Func<HttpRequestMessage, Trouble> Troubles { get; set; } = static _ => Trouble.None;

    /// <summary>What it gives is answered in place of the server.</summary>
    public Func<HttpRequestMessage, HttpResponseMessage?> Impostor { get; set; } = static _ => null;

    public static HttpResponseMessage Text(string body) => new() { Content = new StringContent(body) };

    public static bool Is(HttpRequestMessage request, string pathEnd) =>
        request.RequestUri!.AbsolutePath.EndsWith(pathEnd, StringComparison.Ordinal);

    /// <summary>Sockets take real time; the game's clock moves little meanwhile.</summary>
    public static void WaitUntil(
        TestPlayer player, Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        // Measures real seconds, not the game's. Each round steps the game once, and after 40
        // seconds the text of the condition goes into the exception.
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(4))
        {
            if (watch.Elapsed.TotalSeconds > 40)
                throw new PlayException($"Never happened: {what}");
            player.Step();
        }
    }

    public void Dispose()
    {
        SetHost(null);
        HttpClientFactory.TimeLimit = _usualLimit;
        _listener.Abort();
        if (Directory.Exists(_folders.Persistent))
            Directory.Delete(_folders.Persistent, recursive: true);
    }

    /// <summary>Another program can take a port between its being found free and being opened.</summary>
    private static HttpListener Open(int tries = 5)
    {
        var listener = new HttpListener();
        // Port 0 lets the system pick a free port. The probe must be closed before the listener
        // starts, since it holds that port itself.
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            listener.Prefixes.Add($"http://{probe.LocalEndpoint}/");
        }
        try
        {
            listener.Start();
            return listener;
        }
        catch (HttpListenerException) when (tries > 1)
        {
            // Each new try probes for a port again; on the last one the filter is false and the
            // exception reaches the caller.
            return Open(tries - 1);
        }
    }

    /// <summary>
    /// Null deletes both variables.
    /// </summary>
    private static void SetHost(string? address)
    {
        Environment.SetEnvironmentVariable("TOLVAN_HOST", address);
        Environment.SetEnvironmentVariable("TOLVAN_COMMON_HOST", address);
    }

    private async Task Listen()
    {
        while (_listener.IsListening)
        {
            var context = await _listener.GetContextAsync();

            // An impostor that takes its time holds up no other request.
            _ = Task.Run(() => Serve(context));
        }
    }

    private async Task Serve(HttpListenerContext context)
    {
        var body = new MemoryStream();
        await context.Request.InputStream.CopyToAsync(body);
        var request = new HttpRequestMessage(
            new HttpMethod(context.Request.HttpMethod), Address + context.Request.RawUrl)
        {
            Content = new ByteArrayContent(body.ToArray()),
        };
        // Headers that describe the body, such as Content-Type, are refused by the request's own
        // collection and go to the content's.
        foreach (string name in context.Request.Headers)
            _ = request.Headers.TryAddWithoutValidation(name, context.Request.Headers[name])
                || request.Content.Headers.TryAddWithoutValidation(name, context.Request.Headers[name]);
        // Queued before Troubles is asked, so a stalled request is found here too.
        Requests.Enqueue(request);
        var trouble = Troubles(request);
        // The response is left open, so the game waits until its own time limit.
        if (trouble == Trouble.Stall)
            return;
        // Nonsense is answered without asking the server, which therefore never acts on the
        // request; with Cut it does.
        var answer = trouble == Trouble.Nonsense
            ? new HttpResponseMessage(HttpStatusCode.BadGateway) { Content = new StringContent("<html>No</html>") }
            : Impostor(request) ?? await _server.AnswerAsync(request);
        var bytes = await answer.Content.ReadAsByteArrayAsync();
        var response = context.Response;
        response.StatusCode = (int)answer.StatusCode;
        foreach (var (name, values) in answer.Headers.Concat(answer.Content.Headers))
            if (name != "Content-Length")
                response.Headers[name] = string.Join(',', values);
        response.ContentLength64 = bytes.Length;
        // The full length was announced above, so of 100 bytes a Cut sends 50 and then aborts, and
        // the game sees the answer break off.
        await response.OutputStream.WriteAsync(
            bytes.AsMemory(0, trouble == Trouble.Cut ? bytes.Length / 2 : bytes.Length));
        if (trouble == Trouble.Cut)
            response.Abort();
        else
            response.Close();
    }
}
