using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

internal sealed class LevelRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    private const int MostRewards = 9;
    private const int TutorialLevels = 3;
    private const int StarsPerLevel = 3;

    public override void Check()
    {
        CheckMaps();
        foreach (var level in Tables["common_level"].Rows)
            CheckRewards(level);
        var energy = Tables.CoreData("UserPowerLimit");
        foreach (var level in Tables["common_level"].Rows.Concat(Tables["challenge_level"].Rows))
            Must(level.List("action_point").Max() <= energy, level, "action_point", $"more than the {energy} that a player can hold");
        if (Find("common_level", TutorialLevels) is { } last)
            Must(last.Bool("is_reward") && (last.Has("free_reward_1") || last.Has("free_reward_2")), last, "is_reward", "the tutorial needs a free reward here");
        foreach (var level in Tables["level"].Rows)
            Must(Tables["level"].Rows.Count(other => other.Int("detail_id") == level.Int("detail_id")) == 1, level, "detail_id", "two levels can't be the same");
        CheckStarChests();
    }

    /// <summary>An unfinished game is known by its map alone.</summary>
    private void CheckMaps()
    {
        var maps = new HashSet<int>();
        foreach (var level in Tables["common_level"].Rows.Concat(Tables["challenge_level"].Rows))
            Must(maps.Add(level.Int("map_id")), level, "map_id", $"map {level.Int("map_id")} is taken by another level");
    }

    private void CheckRewards(Row level)
    {
        var free = Count(level, "free_reward_1", "free_reward_2");
        var paid = Count(level, "pay_reward_1", "pay_reward_2", "pay_reward_3", "pay_reward_4");
        var shown = level.Int("free_count") + level.Int("pay_count") + (level.Int("box_reward") > 0 ? 1 : 0);
        Must(level.Int("free_count") <= free, level, "free_count", $"only {free} free rewards");
        Must(level.Int("pay_count") <= paid, level, "pay_count", $"only {paid} rewards for gems");
        Must(shown <= MostRewards, level, "pay_count", $"{shown} rewards, the window shows {MostRewards}");
        Must(paid == 0 || level.List("pay_reward_cost").Length == paid, level, "pay_reward_cost", $"{level.List("pay_reward_cost").Length} prices for {paid} rewards");
    }

    private static int Count(Row level, params string[] columns) => columns.Sum(column => level.Weighted(column).Count());

    private void CheckStarChests()
    {
        var stars = (Tables["level"].Rows.Count - TutorialLevels) * StarsPerLevel;
        var needed = 0;
        foreach (var chest in Tables["star_chest"].Rows)
            Must((needed += chest.Int("tier")) <= stars, chest, "tier", $"needs {needed} stars so far, the levels hold {stars}");
    }
}
