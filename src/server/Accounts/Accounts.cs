/*
 * Turns a login into a user number and starts a session for it. Both sign-in routes build a
 * prefixed login name, look it up or register it in UserOf, and answer through Welcome with the
 * cookie and the save's summary. The numbers are kept on the shelf, so a login finds the same user
 * again.
 */
using System.Text.Json.Serialization;

namespace Tolvan.Server;

/// <summary>Logs players in, by the id of their device or with the practice account.</summary>
internal sealed class Accounts(Shelf shelf, Sessions sessions, bool hasPracticeAccount)
{
    private const string PracticeToken = "practice";
    private const int LongestId = 64;

    /// <summary>What the login tells of a user's cloud save.</summary>
    public Func<Call, object?> SummaryOf { get; init; } = static _ => null;

    public void AddTo(Routes routes)
    {
        routes.Post(Routes.Root + "/luid_sign_in", SignInDevice, Needs.Signature);
        routes.Post(Routes.Root + "/sign_in", SignInAccount, Needs.Signature);
    }

    /// <summary>
    /// A missing, empty or overlong id is refused before anything is stored.
    /// </summary>
    private HttpResponseMessage SignInDevice(Call call) =>
        call.Body<Device>().Luid is { Length: > 0 and <= LongestId } id
            ? Welcome(call, UserOf("device " + id, null))
            : Reply.Refuse(Status.BadRequest, "no device id");

    /// <summary>A new account takes over what was played on its device.</summary>
    private HttpResponseMessage SignInAccount(Call call) =>
        hasPracticeAccount && call.Body<Account>().Token == PracticeToken
            ? Welcome(call, UserOf("account " + PracticeToken, "device " + call.Header("luid")))
            : Reply.Refuse(Status.Forbidden, "unknown account");

    private string UserOf(string login, string? earlierLogin)
    {
        var users = shelf.Read<Dictionary<string, int>>("users");
        if (!users.TryGetValue(login, out var user))
        {
            // The first user gets 1, as an empty list counts as 0; with users 1 and 2 the next
            // gets 3. An account whose device is known shares the device's number instead.
            if (earlierLogin is null || !users.TryGetValue(earlierLogin, out user))
                user = users.Values.DefaultIfEmpty().Max() + 1;
            users[login] = user;
            shelf.Write("users", users);
        }
        return $"{user}";
    }

    private HttpResponseMessage Welcome(Call call, string user)
    {
        // Must come before SummaryOf, which looks up the save by the call's user.
        call.User = user;
        var reply = Reply.Data(new { user = new { user_id = user }, userData = SummaryOf(call) });
        reply.Headers.Add("Set-Cookie", sessions.Begin(user));
        return reply;
    }

    private sealed record Device(string Luid);

    private sealed record Account([property: JsonPropertyName("id_token")] string Token);
}
