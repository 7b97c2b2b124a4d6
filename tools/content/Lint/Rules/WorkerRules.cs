using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

internal sealed class WorkerRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    private const int LastWorkerRace = 100;

    public override void Check()
    {
        foreach (var worker in Tables["world_npc"].Rows)
        {
            Must(worker.Text("res") == $"npc_{worker.Id}", worker, "res", $"must be npc_{worker.Id}");
            Must(worker.Int("race") <= LastWorkerRace || !worker.Has("merge"), worker, "merge", "enemies don't merge");
            Must(worker.Has("merge") || worker.Int("chain_id") == 0 || Find("chain", worker.Int("chain_id"))?.List("detail").LastOrDefault() == worker.Id, worker, "merge", "only the last of a chain is blank");
            foreach (var item in worker.Weighted("merge"))
                if (Find("world_npc", item.Id) is { } next)
                    CheckNext(worker, next);
        }
        MustEnd("world_npc", "merge", worker => worker.Weighted("merge").FirstOrDefault().Id);
    }

    private void CheckNext(Row worker, Row next)
    {
        Must(next.Int("level") == worker.Int("level") + 1 && next.Int("race") == worker.Int("race"), worker, "merge", $"{next.Id} is not the next level of the race");
        Must(next.Int("dragonpower") > 3 * worker.Int("dragonpower"), next, "dragonpower", $"must be more than three times that of {worker.Id}, or a merge closes land");
    }
}
