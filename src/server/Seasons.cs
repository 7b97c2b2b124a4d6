namespace Tolvan.Server;

/// <summary>Names the season that runs. The game asks before it is logged in.</summary>
internal sealed class Seasons
{
    private readonly Schedule _schedule = Json.ReadContent<Schedule>("seasons");

    public void AddTo(Routes routes) => routes.Get(Routes.Root + "/game_pass", List, Needs.Nothing);

    private HttpResponseMessage List(Call call)
    {
        var term = _schedule.Latest(call.Now);
        var season = new { term.Id, startTime = term.UnixStart, endTime = term.UnixEnd, min_version_num = 0 };
        return Reply.Data(new { gamePassList = new[] { season }, total = 1, currentTime = call.UnixNow });
    }
}
