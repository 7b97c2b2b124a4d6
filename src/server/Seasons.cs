namespace Tolvan.Server;

/// <summary>Names the season that runs. The game asks before it is logged in.</summary>
internal sealed class Seasons(Shelf shelf)
{
    private const string File = "season";

    private readonly Schedule _schedule = Json.ReadContent<Schedule>("seasons");

    public void AddTo(Routes routes) => routes.Get(Routes.Root + "/game_pass", List, Needs.Nothing);

    private HttpResponseMessage List(Call call)
    {
        var term = Name(call.Now);
        var season = new { term.Id, startTime = term.UnixStart, endTime = term.UnixEnd, min_version_num = 0 };
        return Reply.Data(new { gamePassList = new[] { season }, total = 1, currentTime = call.UnixNow });
    }

    /// <summary>
    /// Another id wipes the player's pass, so a clock that slips into the season before, or before the very first,
    /// waits for the one last named. A longer way back mends a clock that was ahead.
    /// </summary>
    private Term Name(DateTime now)
    {
        var (term, named) = (_schedule.Latest(now), shelf.Read<Named>(File).Round);
        if (named is { } round && term.Round < round && (term.Round == round - 1 || term.Round < 0))
            return _schedule.Held(round);
        if (term.Round != named)
            shelf.Write(File, new Named { Round = term.Round });
        return term;
    }

    private sealed class Named
    {
        public int? Round { get; init; }
    }
}
