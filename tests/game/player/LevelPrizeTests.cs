/*
 * Checks what levels pay out: chests in three slots, reward offers, gifts for repeated wins and
 * the star chest. The chest slots and gifts are tested on bare objects and a helper, the star
 * chest on the player's own state.
 */
using OrvoGame.Config;
using OrvoGame.Config.Level;
using OrvoGame.Level;
using OrvoGame.Player;

namespace OrvoGame.Tests.Player;

public sealed class LevelPrizeTests : PlayerTest
{
    /// <summary>
    /// The smallest of the count, the stored items and the three slots wins, and a negative count
    /// gives none: 5 and 5 load 3, -1 and 1 load 0.
    /// </summary>
    [Theory]
    [InlineData(3, 1, 1)]
    [InlineData(3, 0, 0)]
    [InlineData(1, 2, 1)]
    [InlineData(5, 5, 3)]
    [InlineData(-1, 1, 0)]
    public void NoMoreChestsLoadThanAreCountedAndStored(int counted, int stored, int loaded)
    {
        var chests = Stored<LevelChestUnlockInfo>(encoder =>
        {
            encoder.Write("_useCount", counted);
            if (stored > 0)
                encoder.WriteSubArray("_items", Enumerable.Repeat(new LevelChestItemInfo(), stored).ToArray());
        });

        Assert.Equal((loaded, 3 - loaded), (chests.Items.Count, chests.GetIdleChestCount()));
        Assert.Null(chests.GetLevelChestItem(loaded));
    }

    [Fact]
    public void EveryOfferIsFullAndHoldsEachThingOnce()
    {
        // A level whose row is of another type fails the pattern and is passed over. A gap and a
        // repeat in an offer would both make the distinct count too small.
        for (var id = 1; id <= LevelManager.LevelCount; id++)
            for (var draws = 0; draws < 20 && LevelManager.GetLevelCfgByID(id) is CommonALevelCfgLine row; draws++)
            {
                Assert.Equal(
                    row.FreeCount + row.PayCount,
                    LevelRewardOffer.Draw(row).DistinctBy(static item => item.ID).Count());
            }
    }

    [Fact]
    public void ANewChestTakesTheFirstFreeSlot()
    {
        var chests = new LevelChestUnlockInfo();
        Assert.Equal([0, 1], [chests.AddLevelChestOnLevelPass(4), chests.AddLevelChestOnLevelPass(4)]);
        // Idle frees the slot without removing its item, so the next chest goes to 0, the one
        // after it to 2, and the last finds no room and gets -1.
        chests.Items[0].Status = LevelChestStatus.Idle;

        Assert.Equal([0, 2, -1], Enumerable.Range(0, 3).Select(_ => chests.AddLevelChestOnLevelPass(9)).ToList());
        Assert.Equal([2, 1, 2], chests.Items.Select(static chest => chest.BoxID));
    }

    /// <summary>
    /// The wins spent on claimed gifts are taken off the 4: after 5 claims that is 2 + 3 + 2 + 3 +
    /// 2 = 12, which leaves -8, and gift 22 is next.
    /// </summary>
    [Theory]
    [InlineData("11,2|22,3", 0, 0, 11, 4, 2)]
    [InlineData("11,2|22,3", 1, 1, 22, 2, 3)]
    [InlineData("11,2|22,3", 2, 2, 11, -1, 2)]
    [InlineData("11,2|22,3", 5, 5, 22, -8, 3)]
    [InlineData("", 0, -1, 0, 0, 0)]
    public void GiftsForRepeatedWinsComeInTurn(string list, int claimed, int number, int gift, int wins, int needed)
    {
        var found = SweepRewardHelper.GetSweepRewardInfo(list, 4, claimed, out var id, out var progress, out var need);

        Assert.Equal((number, gift, wins, needed), (found, id, progress, need));
    }

    [Fact]
    public void TheLastStarChestRepeats()
    {
        var (chest, last) = (PlayerManager.StarChestSys, ConfigManager.StarChest.LineCount);
        LevelManager.Info.StarChestInfo.CurrentLevel = last - 1;
        // Enough for two claims with one star over, so the third claim must change nothing.
        chest.AddStar(2 * chest.CurLevelTarget() + 1);

        for (var i = 0; i < 3; i++)
            chest.Claim();

        Assert.Equal((last, 1), (chest.CurrentLevelID(), chest.Stars()));
    }

    [Fact]
    public void AnEmptyStarChestIsFilledOnceFromOldChallenges()
    {
        LevelManager.MapInfo.GetOrAddItemInfo(8).PassCount = 1;
        LevelManager.MapInfo.GetOrAddItemInfo(13).PassCount = 4;
        LevelManager.MapInfo.GetOrAddItemInfo(4).PassCount = 2;

        Restart();
        // The second restart finds the stars already there and must not add them again.
        Restart();

        Assert.Equal(4, PlayerManager.StarChestSys.Stars());
    }
}
