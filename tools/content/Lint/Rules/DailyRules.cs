/*
 * Checks the tables behind daily play: tasks and their weights, the star rows, two sign-in gifts,
 * the piggy banks and the season passes. Check goes through them in turn and hands each pass to
 * CheckPass. Both hold missions to the same id range through IsTask, and both refuse missions that
 * count ads.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>Daily tasks, sign-in gifts and the season pass.</summary>
internal sealed class DailyRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    private const int TasksPerWeek = 9;
    private const string NoAds = "no task may ask for an ad: there may never be one";

    public override void Check()
    {
        foreach (var task in Tables["dailytask"].Rows)
        {
            // Unknown ids stay in the array as null, so that each mission keeps the same position
            // as its weight.
            var missions = task.List("mission_id").Select(id => Mission(id)).ToArray();
            var weights = task.List("weight");
            Must(
                task, "weight", $"{weights.Length} weights for {missions.Length} missions",
                missions.Length == weights.Length);
            // One mission with mist 0 is enough, but its weight must be above 0. Zip stops at the
            // shorter list.
            Must(task, "mission_id", "needs a mission with mist 0, for new players",
                missions.Zip(weights).Any(pair => pair.First?.Int("mist") == 0 && pair.Second > 0));
            Must(task, "mission_id", "a daily task has an id from 40001 to 49999 and an element as reward",
                missions.All(
                    mission => mission is null || (IsTask(mission) && Element(mission.Int("reward")) is not null)));
            Must(task, "mission_id", NoAds,
                missions.All(mission => mission?.Int("sort") != MissionType.WatchAds));
        }
        // Whole division: 25 areas give 25 / 10 + 1 = 3 rows, and 30 areas give 4.
        var rows = World.CampAreas(Tables) / 10 + 1;
        if (Tables.Find("dailytask_active") is { } stars && stars.Rows.Count < rows)
            Report.Error(stars.Place, $"id: needs rows 1 to {rows}, one for each ten areas");
        foreach (var day in new[] { 7, 14 })
            if (Find("daily_reward", day) is { } gift)
                Must(gift, "reward", "days 7 and 14 give a worker", World.IsWorker(gift.Int("reward")));
        // Only a list of exactly two scores is compared; any other length passes.
        foreach (var bank in Tables["piggybank"].Rows)
            Must(bank, "score", "must rise", bank.List("score") is not [var first, var second] || first < second);
        foreach (var pass in Tables["honor_pass"].Rows)
            CheckPass(pass);
    }

    private void CheckPass(Row pass)
    {
        var tiers = pass.List("tier_detail");
        Must(pass, "season_task", $"{pass.List("season_task").Length} tasks, {TasksPerWeek} open each week",
            pass.List("season_task").Length % TasksPerWeek == 0);
        // Position 0 is no level to skip to: with 31 tiers, levels 1 to 30 are allowed.
        Must(pass, "skip_tier", $"the pass has levels 1 to {tiers.Length - 1}",
            pass.List("skip_tier").All(level => level >= 1 && level < tiers.Length));
        foreach (var id in tiers.TakeLast(2))
            if (Find("honor_pass_tier", id) is { } tier)
                Must(tier, "pass_reward", "the last level and the one that repeats need it", tier.Has("pass_reward"));
        // Every season task is taken, but from daily_task only positions 0, 2, 4 and so on. The
        // index starts anew at daily_task, so the number of season tasks doesn't shift it.
        foreach (var id in pass.List("season_task").Concat(pass.List("daily_task").Where((_, i) => i % 2 == 0)))
            if (Mission(id) is { } task)
            {
                Must(task, "reward", "a pass task has an id from 40001 to 49999 and gives points",
                    IsTask(task) && task.Int("reward") is > 0 and < 10000);
                Must(task, "sort", NoAds, task.Int("sort") != MissionType.WatchAds);
            }
    }

    private static bool IsTask(Row mission) => mission.Id is > 40000 and < 50000;
}
