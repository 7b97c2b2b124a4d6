/*
 * Serves the list of events, their leaderboards, and the claims for rank rewards. Each user has
 * one shelf file with an entry per round, holding the best score and whether the reward was
 * claimed. Rankings aren't stored: they are worked out for each request from the plan's rivals and
 * the caller's entry. For resolves the event id in the path before a handler runs.
 */
namespace Tolvan.Server;

/// <summary>Announces events, keeps their leaderboards, and grants each reward for a rank once.</summary>
internal sealed class Activities(Shelf shelf)
{
    /// <summary>The game asks only at a login, and may run for weeks.</summary>
    private const int Ahead = 4;
    private const int TopCount = 50;
    /// <summary>
    /// Rows shown on each side of the player, so up to 51 with the player's own.
    /// </summary>
    private const int Neighbours = 25;

    /// <summary>The last score of a game that was closed on the island comes with the next login.</summary>
    private static readonly TimeSpan Grace = TimeSpan.FromDays(365);

    private readonly ActivityPlan _plan = Json.ReadContent<ActivityPlan>("events");

    public void AddTo(Routes routes)
    {
        const string path = Routes.Root + "/event";
        routes.Get(path, List);
        routes.Get(path + "/{0}/leaderboard", For(ShowBoard));
        routes.Post(path + "/{0}/leaderboard", For(TakeScore));
        routes.Get(path + "/{0}/bonus", For(ShowClaim));
        routes.Post(path + "/{0}/bonus", For(Claim), Needs.Login);
    }

    /// <summary>
    /// An id that is no number, or that the plan doesn't find at this time, ends here, so the
    /// handlers can rely on a real event.
    /// </summary>
    private Func<Call, HttpResponseMessage> For(Func<Call, Term, HttpResponseMessage> answer) => call =>
        int.TryParse(call.Argument, out var id) && _plan.Find(id, call.Now) is { } held
            ? answer(call, held)
            : Reply.Refuse(Status.NotFound, "no such event");

    /// <summary>Of those that are over, only the ones whose reward still waits.</summary>
    private HttpResponseMessage List(Call call)
    {
        var latest = _plan.Latest(call.Now).Round;
        var waiting = Entries(call).Where(entry => !entry.Value.HasClaimed && entry.Key <= latest)
            .Select(static entry => entry.Key);
        // With 7 as the latest round this looks at 7 to 11, and drops 7 if it is over.
        var coming = Enumerable.Range(latest, Ahead + 1).Where(round => _plan.Held(round).End > call.Now);
        // A running event with a score is in both sequences; Union lists it once. The fixed
        // hasClaimed holds because waiting entries are unclaimed and Claim refuses events that
        // aren't over.
        var eventList = waiting.Union(coming).Order().Select(_plan.Held).Select(held => new
        {
            held.Id,
            startTime = held.UnixStart,
            endTime = held.UnixEnd,
            userRank = RankOf(call, held),
            hasClaimed = false,
            min_version_num = 0,
        });
        return Reply.Data(new { eventList });
    }

    private HttpResponseMessage ShowBoard(Call call, Term held)
    {
        var rows = Ranking(call, held);
        // Ranking includes the caller even without a score, so there is a row to find.
        var own = rows.FindIndex(row => row.Name == call.User);
        var type = call.Query("type");
        return Reply.Data(new
        {
            top_50 = type == "my" ? null : Part(0, TopCount),
            my = type == "top50" ? null : Part(Math.Max(own - Neighbours, 0), 2 * Neighbours + 1),
        });

        // Ranks are numbered before the cut and so count from the top of the whole board, while
        // pos counts from the part's first row. A player at index 30 gets a "my" part from index 5
        // and a pos of 25.
        object Part(int first, int count) => new
        {
            leaderboard = rows
                .Select(static (row, i) => new { user = new { user_id = row.Name }, score = row.Score, rank = i + 1 })
                .Skip(first).Take(count),
            pos = own - first,
        };
    }

    private HttpResponseMessage TakeScore(Call call, Term held)
    {
        var (score, entry) = (call.Body<Posted>().Score, EntryOf(call, held));
        // Once the event is over, a claimed reward closes the entry, so a late score can't open it
        // for a second claim.
        if (score < 1 || call.Now > held.End + Grace || (entry is { HasClaimed: true } && call.Now >= held.End))
            return Reply.Refuse(Status.BadRequest, "this score doesn't count");
        // A lower score changes nothing: after 120, a posted 80 keeps 120.
        Keep(call, held, new Entry(Math.Max(score, entry?.Score ?? 0), HasClaimed: false));
        return Reply.Data(new { });
    }

    private HttpResponseMessage ShowClaim(Call call, Term held) =>
        Reply.Data(new { hasClaimed = EntryOf(call, held) is { HasClaimed: true }, userRank = RankOf(call, held) });

    private HttpResponseMessage Claim(Call call, Term held)
    {
        if (call.Now < held.End || EntryOf(call, held) is not { } entry)
            return Reply.Refuse(Status.Forbidden, "nothing to claim");
        if (entry.HasClaimed)
            return Reply.Refuse(Status.AlreadyDone, "claimed already");
        // Stored before the answer is made, because ShowClaim reads the entry again.
        Keep(call, held, entry with { HasClaimed = true });
        return ShowClaim(call, held);
    }

    /// <summary>0 for who didn't take part.</summary>
    private int RankOf(Call call, Term held) =>
        EntryOf(call, held) is null ? 0 : Ranking(call, held).FindIndex(row => row.Name == call.User) + 1;

    /// <summary>
    /// The sort is stable and the caller is appended last, so at equal scores the rivals rank
    /// higher.
    /// </summary>
    private List<(string Name, long Score)> Ranking(Call call, Term held) =>
    [
        .. _plan.RivalScores(held, call.Now).Append((Name: call.User, Score: EntryOf(call, held)?.Score ?? 0))
            .OrderByDescending(static row => row.Score),
    ];

    /// <summary>By round.</summary>
    private Dictionary<int, Entry> Entries(Call call) => shelf.Read<Dictionary<int, Entry>>("events-" + call.User);

    private Entry? EntryOf(Call call, Term held) => Entries(call).GetValueOrDefault(held.Round);

    /// <summary>
    /// Writes all rounds back with this one replaced, as the file holds them together.
    /// </summary>
    private void Keep(Call call, Term held, Entry entry) =>
        shelf.Write("events-" + call.User, new Dictionary<int, Entry>(Entries(call)) { [held.Round] = entry });

    private sealed record Entry(long Score, bool HasClaimed);

    private sealed record Posted(long Score);
}
