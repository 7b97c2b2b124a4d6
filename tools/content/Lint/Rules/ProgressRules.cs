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
                Must(start.Int("InitCoin") >= egg.Int("price"), start, "InitCoin", $"the tutorial buys shop row 101 for {egg.Int("price")}");
            if (Find("shop", 303) is { } store)
                Must(start.Int("InitCoinLimit") >= store.Int("price"), start, "InitCoinLimit", $"the tutorial buys shop row 303 for {store.Int("price")}");
            var energy = Enumerable.Range(1, 3).Sum(level => Find("common_level", level)?.Int("action_point") ?? 0);
            Must(start.Int("UserPowerFirst") >= energy, start, "UserPowerFirst", $"levels 1 to 3 cost {energy}");
        }
        var areas = Tables["exp"].Rows;
        foreach (var (area, next) in areas.Zip(areas.Skip(1)))
            Must(area.Int("magic_power") < next.Int("magic_power"), next, "magic_power", "must rise from area to area");
        if (Find("exp", 1) is { } first && Find("world_element", 7001100) is { } firstEgg && Find("world_npc", firstEgg.Weighted("merge").FirstOrDefault().Id) is { } worker)
            Must(first.Int("magic_power") <= worker.Int("dragonpower"), first, "magic_power", $"the first worker has only {worker.Int("dragonpower")}");
    }
}
