/*
 * Reads a season's row into fixed values and draws daily tasks from it. Parse builds the object,
 * and the initializers split the task and tier columns through the private helpers, which throw on
 * a malformed column so that no half-read season comes out. GetRandomDailyTask later only reads
 * the result.
 */
using OrvoFramework;
using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.Config.Pass;

/// <summary>A season of the pass.</summary>
public sealed class PassCfgLine(DataLine line) : IBaseCfgLine<PassCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int Name { get; } = line.Get<int>("name");
    public int ChargeID { get; } = line.Get<int>("charge_id");
    public int HighChargeID { get; } = line.Get<int>("high_charge_id");
    public int BonusPoint { get; } = line.Get<int>("point_bonus");

    /// <summary>Levels that stand out.</summary>
    public int[]? NodeTiers { get; } = line.GetList("skip_tier");
    public int[]? SeasonTasks { get; } = line.GetList("season_task");
    public PassDailyTask[] DailyTasks { get; } = Array.ConvertAll(line.Get<string>("daily_task").Split('|'), ParseTask);

    /// <summary>The tier of each level.</summary>
    public int[] Tiers { get; } = GetTiers(line)[..^1];

    /// <summary>The tier that repeats after the last level.</summary>
    public int LoopTier { get; } = GetTiers(line)[^1];

    public static PassCfgLine Parse(DataLine line) => new(line);

    /// <summary>Null when all are to be ignored.</summary>
    public PassDailyTask? GetRandomDailyTask(int[]? ignoreTaskIds)
    {
        // A null list ignores nothing, because null?.Contains gives null, which also differs from
        // true.
        var tasks = DailyTasks.Where(task => ignoreTaskIds?.Contains(task.TaskID) != true).ToList();
        // If the draw picks nothing, the last candidate stands in, so null comes back only when no
        // candidate is left.
        return MiscHelper.DrawByWeight(tasks, static task => task.Weight) ?? tasks.LastOrDefault();
    }

    /// <summary>
    /// Needs exactly two numbers, task then weight: 12 and 30 give task 12 with weight 30.
    /// </summary>
    private static PassDailyTask ParseTask(string text) => MiscHelper.ParseArray(text) is [var id, var weight]
        ? new PassDailyTask(id, weight)
        : throw new OrvoException($"no task and weight in daily_task ({text})");

    /// <summary>
    /// At least one number is required, since the last one becomes LoopTier: 1, 2, 3 gives Tiers 1,
    /// 2 and LoopTier 3, and a single number leaves Tiers empty.
    /// </summary>
    private static int[] GetTiers(DataLine line) => line.GetList("tier_detail") is { Length: > 0 } tiers
        ? tiers
        : throw new OrvoException("no tiers in tier_detail");
}
