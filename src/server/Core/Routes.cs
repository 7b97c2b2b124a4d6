/*
 * Keeps the routes in the order in which they were added and finds the one for a call by method
 * and path. Paths are compared step by step, and {0} accepts any step.
 */
namespace Tolvan.Server;

/// <summary>Who answers which path. One step of a path may be {0}.</summary>
internal sealed class Routes
{
    public const string Root = "/tolvan/v1";

    private readonly List<Route> _routes = [];

    public void Get(string path, Func<Call, HttpResponseMessage> answer, Needs needs = Needs.Login) =>
        _routes.Add(new Route(HttpMethod.Get, path.Split('/'), needs, answer));

    public void Post(
        string path, Func<Call, HttpResponseMessage> answer, Needs needs = Needs.Login | Needs.Signature) =>
        _routes.Add(new Route(HttpMethod.Post, path.Split('/'), needs, answer));

    /// <summary>Also fills in the call's argument.</summary>
    public Route? Find(Call call)
    {
        var steps = call.Request.RequestUri!.AbsolutePath.Split('/');
        // The first match wins, so a fixed path must be added before one whose {0} would also
        // accept it.
        var found = _routes.Find(route => route.Method == call.Request.Method && route.Fits(steps));
        // Fails for no route and for one without {0}, leaving the argument empty. Unescaping after
        // the split keeps an escaped slash inside the argument.
        if (found?.Steps.IndexOf("{0}") is >= 0 and var index)
            call.Argument = Uri.UnescapeDataString(steps[index]);
        return found;
    }

    public sealed record Route(HttpMethod Method, string[] Steps, Needs Needs, Func<Call, HttpResponseMessage> Answer)
    {
        public bool Fits(string[] steps) => steps.Length == Steps.Length
            && Steps.Zip(steps).All(static pair => pair.First == "{0}" || pair.First == pair.Second);
    }
}
