/*
 * Checks the rows of world_npc and what they merge into. Check uses Following to tell whether a
 * blank merge is right, hands known successors to CheckNext, and last lets MustEnd walk the merges
 * in search of loops.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

internal sealed class WorkerRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    private const int LastWorkerRace = 100;

    public override void Check()
    {
        foreach (var worker in Tables["world_npc"].Rows)
        {
            Must(worker, "res", $"must be npc_{worker.Id}", worker.Text("res") == $"npc_{worker.Id}");
            Must(worker, "merge", "enemies don't merge", worker.Int("race") <= LastWorkerRace || !worker.Has("merge"));
            // Behind the last member Following gives 0, which is no worker, so a blank merge
            // passes. It also passes before an id outside 1001 to 9998.
            Must(worker, "merge", "only the last of a chain, or before its golden egg, is blank",
                worker.Has("merge") || worker.Int("chain_id") == 0 || !World.IsWorker(Following(worker)));
            foreach (var item in worker.Weighted("merge"))
                if (Worker(item.Id) is { } next)
                    CheckNext(worker, next);
        }
        // Only the first item of merge is followed; a blank list gives id 0.
        MustEnd("world_npc", "merge", worker => worker.Weighted("merge").FirstOrDefault().Id);
    }

    /// <summary>Who stands behind a worker in the almanac, or 0.</summary>
    private int Following(Row worker)
    {
        var members = Chain(worker.Int("chain_id"))?.List("detail") ?? [];
        return members.ElementAtOrDefault(Array.IndexOf(members, worker.Id) + 1);
    }

    private void CheckNext(Row worker, Row next)
    {
        Must(worker, "merge", $"{next.Id} is not the next level of the race",
            next.Int("level") == worker.Int("level") + 1 && next.Int("race") == worker.Int("race"));
        // Three times as much isn't enough: after 10 the next needs at least 31.
        Must(next, "dragonpower", $"must be more than three times that of {worker.Id}, or a merge closes land",
            next.Int("dragonpower") > 3 * worker.Int("dragonpower"));
    }
}
