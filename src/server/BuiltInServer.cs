/*
 * Runs the whole server inside the game's process. Connection passes each request to AnswerAsync,
 * which reads the body, takes the lock and lets Answer find the route, check signature and login,
 * and call the handler. Exceptions from there become refusals, so the caller still gets a reply.
 */
using System.Text.Json;

namespace Tolvan.Server;

/// <summary>Answers the game as its real server would, one request at a time and on any thread.</summary>
public sealed class BuiltInServer(ServerSetup setup) : IServer
{
    /// <summary>
    /// Guards the sessions, the upload permits and each handler's reading and rewriting of shelf
    /// files.
    /// </summary>
    private readonly Lock _lock = new();
    private readonly Sessions _sessions = new();
    /// <summary>
    /// Made at the first request and then kept, since the handlers hold state in memory, such as
    /// upload permits.
    /// </summary>
    private Routes? _routes;

    /// <summary>
    /// The ending is reserved for names that never resolve, so no real host can answer to it.
    /// </summary>
    public string Address => "https://tolvan.invalid";

    public HttpMessageHandler Connect() => new Connection(this);

    public async Task<HttpResponseMessage> AnswerAsync(HttpRequestMessage request)
    {
        // Read ahead of the lock, because C# allows no await inside one.
        var body = request.Content is { } content ? await content.ReadAsByteArrayAsync().ConfigureAwait(false) : [];
        lock (_lock)
        {
            try
            {
                return Answer(new Call(request, body, setup.Clock.UtcNow));
            }
            catch (JsonException)
            {
                return Reply.Refuse(Status.BadRequest, "unreadable request");
            }
            catch (Exception exception) // looks like a missing network to the player, so it has to leave a trace
            {
                Log.Exception(exception);
                return Reply.Refuse(Status.Failed, "the server has failed");
            }
        }
    }

    private HttpResponseMessage Answer(Call call)
    {
        if ((_routes ??= MakeRoutes()).Find(call) is not { } route)
            return Reply.Refuse(Status.NotFound, "no such path");
        if (route.Needs.HasFlag(Needs.Signature) && !Signature.Fits(call, setup))
            return Reply.Refuse(Status.Forbidden, "wrong signature");
        // Runs for every route found, as it also fills in the user; its failure matters just where
        // a login is needed.
        var login = _sessions.Identify(call);
        if (route.Needs.HasFlag(Needs.Login) && login != Status.Ok)
            return Reply.Refuse(login, "not logged in");
        return route.Answer(call);
    }

    private Routes MakeRoutes()
    {
        var routes = new Routes();
        var shelf = new Shelf(setup.Folder);
        var cloud = new CloudSaves(shelf);
        cloud.AddTo(routes);
        // Shares the sessions with Answer, so the cookie given here is recognized on the next
        // call.
        new Accounts(shelf, _sessions, setup.IsDevelopment) { SummaryOf = cloud.SummaryOf }.AddTo(routes);
        new Links(shelf).AddTo(routes);
        new PurchaseRecords(shelf).AddTo(routes);
        new StatusReports(shelf).AddTo(routes);
        new Activities(shelf).AddTo(routes);
        new Seasons().AddTo(routes);
        ServerNotice.AddTo(routes);
        new PostOffice().AddTo(routes);
        return routes;
    }
}
