/*
 * Checks the row types whose Parse turns text cells, or several columns together, into lists,
 * pairs and weights. Row.Of builds a row from an anonymous object whose property names serve as
 * column names, so renaming a property here changes the column. Pass and Offer fill in the columns
 * that their tests do not care about.
 */
using OrvoFramework;
using OrvoGame.Config.IAP;
using OrvoGame.Config.Level;
using OrvoGame.Config.Pass;

namespace OrvoGame.Tests;

/// <summary>The rows that make more of their cells than they say.</summary>
public class RecordTests : GameTest
{
    [Fact]
    public void PaidRewardsOfALevelKeepThePlacesOfTheirPrices()
    {
        var level = CommonALevelCfgLine.Parse(Row.Of(new
        {
            id = 1, name = 2, is_dark = false, map_id = 100, map_scale = 10000, res = "", action_point = 5,
            box_reward = 0, box_cost = 0, free_reward_1 = " ", free_reward_2 = "8,1,10", free_count = 1,
            pay_reward_1 = "5,1,10", pay_reward_2 = "", pay_reward_3 = "6,1,10|7,1,10", pay_reward_4 = "",
            pay_count = 2, pay_reward_cost = "10,x,30", reward_show = "", sweep_reward = "", is_reward = true,
            talk_id = 0,
        }));

        // Index counts the items across the four columns: the empty second column takes no number,
        // and the two items of the third get 1 and 2. The unreadable price x becomes 0 instead of
        // being dropped, so 30 stays in third place.
        var paid = level.PayReward!.GetItemList();
        Assert.Equal([(5, 0), (6, 1), (7, 2)], paid.Select(static item => (item.ID, item.Index)));
        Assert.Equal([10, 0, 30], level.PayRewardCost);
        Assert.Equal([0], level.RewardShowList);
        Assert.Equal(8, level.FreeReward!.Calculate()!.ID);
    }

    /// <summary>
    /// The last number of tier_detail is the loop tier, the others are the tiers. Weights 10 and 30
    /// give task 501 a quarter of the 4000 draws, about 1000, and weight 0 is not drawn while
    /// others are left. The argument lists tasks to leave out: 503 comes up once it is the only
    /// one, and null comes back when none remains.
    /// </summary>
    [Fact]
    public void APassHasItsLevelsAndDrawsTasksByWeight()
    {
        var pass = Pass("501,10|502,30|503,0", "1,2,3,9");
        var drawn = Enumerable.Range(0, 4000).CountBy(_ => pass.GetRandomDailyTask(null)!.TaskID).ToDictionary();

        Assert.Equal([1, 2, 3], pass.Tiers);
        Assert.Equal(9, pass.LoopTier);
        Assert.Equal([501, 502], drawn.Keys.Order());
        Assert.InRange(drawn[501], 900, 1100);
        Assert.Equal(501, pass.GetRandomDailyTask([502, 503])!.TaskID);
        Assert.Equal(503, pass.GetRandomDailyTask([501, 502])!.TaskID);
        Assert.Null(pass.GetRandomDailyTask([501, 502, 503]));
    }

    [Theory]
    [InlineData("", "1,9")]
    [InlineData("501", "1,9")]
    [InlineData("501,10", "")]
    public void APassNeedsTasksAndLevels(string tasks, string tiers) =>
        Assert.Throws<OrvoException>(() => Pass(tasks, tiers));

    [Fact]
    public void TierRewardsArePairs()
    {
        var tier = PassTierCfgLine.Parse(Row.Of(new
        {
            id = 1, tier = 1, score = "40", free_reward = "", pass_reward = "1001,5,2002", cost = 10,
        }));

        Assert.Equal(40, tier.Score);
        Assert.Null(tier.FreeRewards);
        // Numbers are taken in twos, so the unpaired 2002 at the end is dropped.
        Assert.Equal([new PassReward(1001, 5)], tier.PassRewards!);
    }

    /// <summary>
    /// The list is flat: a bar, a space or a semicolon parts numbers just as a comma does. Empty
    /// text gives null, not an empty list.
    /// </summary>
    [Theory]
    [InlineData("11,2|15,1", new[] { 11, 2, 15, 1 })]
    [InlineData("11,2 15,1;", new[] { 11, 2, 15, 1 })]
    [InlineData("", null)]
    public void StoreOffersListTheirItems(string reward, int[]? list) =>
        Assert.Equal(list, Offer(reward, 1).GetRewardList());

    [Fact]
    public void StoreOffersAreSorted()
    {
        // The comparer has to accept null, which sorts before the offers.
        ChargeRewardCfgLine?[] offers = [Offer("", 3), null, Offer("", 1)];

        Array.Sort(offers, new ChargeRewardCfgLine.ChargeRewardComparer());

        Assert.Equal([null, 1, 3], offers.Select(static offer => offer?.Sort));
    }

    private static PassCfgLine Pass(string tasks, string tiers) => PassCfgLine.Parse(Row.Of(new
    {
        id = 1, name = 2, charge_id = 3, high_charge_id = 4, point_bonus = 5, skip_tier = "", season_task = "",
        daily_task = tasks, tier_detail = tiers,
    }));

    private static ChargeRewardCfgLine Offer(string reward, int sort) => ChargeRewardCfgLine.Parse(Row.Of(new
    {
        id = 1, icon = "", name = 1, reward_gem = 0, type = 1, buy_times = -1, sort, reward, label = 0, value = 0,
        charge_id = 1,
    }));
}
