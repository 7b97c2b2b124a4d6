/*
 * Checks the levels: unique maps, rewards that fit the window, prices in energy, the order of
 * levels in a region and the stars that chests ask for. Check starts with CheckMaps, calls
 * CheckRewards for each common level and ends with CheckStarChests. Rows of level point to their
 * details through detail_id, while common_level and challenge_level hold the details and are often
 * checked together.
 */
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
            Must(level, "action_point", $"more than the {energy} that a player can hold",
                level.List("action_point").Max() <= energy);
        if (Find("common_level", TutorialLevels) is { } last)
            Must(last, "is_reward", "the tutorial needs a free reward here",
                last.Bool("is_reward") && (last.Has("free_reward_1") || last.Has("free_reward_2")));
        // The count includes the level itself, so 1 means that its detail_id is unique.
        foreach (var level in Tables["level"].Rows)
            Must(level, "detail_id", "two levels can't be the same",
                Tables["level"].Rows.Count(other => other.Int("detail_id") == level.Int("detail_id")) == 1);
        // Levels from the same table file form a region. Each is paired with the one before it, so
        // ids 101, 102, 104 report 104. Rows must also stand in rising order.
        foreach (var region in Tables["level"].Rows.GroupBy(level => level.Place.File))
            foreach (var (level, before) in region.Skip(1).Zip(region))
                Must(level, "id", "a region has no gaps", level.Id == before.Id + 1);
        CheckStarChests();
    }

    /// <summary>An unfinished game is known by its map alone.</summary>
    private void CheckMaps()
    {
        // Both kinds of level share this set, so a challenge can't reuse the map of a common
        // level. Add returns false for a map already seen, which puts the report on the later row.
        var maps = new HashSet<int>();
        foreach (var level in Tables["common_level"].Rows.Concat(Tables["challenge_level"].Rows))
            Must(
                level, "map_id", $"map {level.Int("map_id")} is taken by another level", maps.Add(level.Int("map_id")));
    }

    private void CheckRewards(Row level)
    {
        var free = Count(level, "free_reward_1", "free_reward_2");
        var paid = Count(level, "pay_reward_1", "pay_reward_2", "pay_reward_3", "pay_reward_4");
        // A box takes one place in the window, so 3 free, 5 paid and a box make 9, which still
        // fits.
        var shown = level.Int("free_count") + level.Int("pay_count") + (level.Int("box_reward") > 0 ? 1 : 0);
        Must(level, "free_count", $"only {free} free rewards", level.Int("free_count") <= free);
        Must(level, "pay_count", $"only {paid} rewards for gems", level.Int("pay_count") <= paid);
        Must(level, "pay_count", $"{shown} rewards, the window shows {MostRewards}", shown <= MostRewards);
        Must(level, "pay_reward_cost", $"{level.List("pay_reward_cost").Length} prices for {paid} rewards",
            paid == 0 || level.List("pay_reward_cost").Length == paid);
    }

    /// <summary>
    /// Adds up the entries in the columns, not the columns: one column with three rewards counts 3.
    /// </summary>
    private static int Count(Row level, params string[] columns) =>
        columns.Sum(column => level.Weighted(column).Count());

    private void CheckStarChests()
    {
        // The tutorial levels are left out: 23 levels give (23 - 3) x 3 = 60 stars.
        var stars = (Tables["level"].Rows.Count - TutorialLevels) * StarsPerLevel;
        // Tiers add up from chest to chest. With 60 stars, tiers of 10, 20 and 40 make 10, 30 and
        // 70, so the third fails.
        var needed = 0;
        foreach (var chest in Tables["star_chest"].Rows)
            Must(
                chest, "tier", $"needs {needed} stars so far, the levels hold {stars}",
                (needed += chest.Int("tier")) <= stars);
    }
}
