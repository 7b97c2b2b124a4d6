/*
 * Checks that a new game can pay for the tutorial and that the first land opens for the first
 * worker. Check holds the start values against prices and level costs, then compares neighbouring
 * rows of exp.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>What a new game starts with, and the dragon power that opens land.</summary>
internal sealed class ProgressRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    public override void Check()
    {
        foreach (var start in Tables["core_data"].Rows)
        {
            if (Find("shop", 101) is { } egg)
                Must(start, "InitCoin", $"the tutorial buys shop row 101 for {egg.Int("price")}",
                    start.Int("InitCoin") >= egg.Int("price"));
            if (Find("shop", 303) is { } store)
                Must(start, "InitCoinLimit", $"the tutorial buys shop row 303 for {store.Int("price")}",
                    start.Int("InitCoinLimit") >= store.Int("price"));
            // A missing level adds 0. Costs of 5, 6 and 7 ask for a start of at least 18.
            var energy = Enumerable.Range(1, 3).Sum(level => Find("common_level", level)?.Int("action_point") ?? 0);
            Must(start, "UserPowerFirst", $"levels 1 to 3 cost {energy}", start.Int("UserPowerFirst") >= energy);
        }
        var areas = Tables["exp"].Rows;
        // Neighbours go by the order of the rows, not by id; 10, 20, 20 reports the third row.
        foreach (var (area, next) in areas.Zip(areas.Skip(1)))
            Must(next, "magic_power", "must rise from area to area", area.Int("magic_power") < next.Int("magic_power"));
        // Leads from the egg over the first item of its merge list to the worker; if a row on the
        // way is missing, the check is skipped.
        if (Find("exp", 1) is { } first && Element(7001100) is { } firstEgg
            && Worker(firstEgg.Weighted("merge").FirstOrDefault().Id) is { } worker)
            Must(first, "magic_power", $"the first worker has only {worker.Int("dragonpower")}",
                first.Int("magic_power") <= worker.Int("dragonpower"));
    }
}
