/*
 * Plays the season pass through its windows: claiming tasks and gifts, buying a ticket, skipping
 * levels and scrolling the rewards. Tests set points or finish tasks directly through Pass, then
 * tap by widget path and compare the screen with the pass's own state. The window has to be opened
 * before a path inside PassUI is tapped, which Open does. Rows count from 0, so level 0 is shown
 * as "1", and the row after the last level holds the repeating gift.
 */
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace Tolvan.Play.Tests;

public sealed class PassWindowTests : SeasonTest
{
    private const string Entry = "NavigationUI/TopRightPanel/Pass/Pass";
    private const string BuyButton = "PassUI/Content/Label/BuyPassButton";
    private const string Yes = "MessageBoxUI/Dialog/Button/Button1";
    private const string Rewards = "PassUI/Content/MainPage/Content/";
    private const string Tasks = "PassUI/Content/TaskPage/Content/TaskView/ViewPort/Content/";

    private static int Gems => PlayerManager.GetCurrency(CurrencyType.Gem);

    [Fact]
    public void ATaskClimbsALevelWhoseGiftIsClaimedOnce()
    {
        Pass.Tasks.GetSeasonTasks()[5]!.FillCollectCount();
        Assert.Equal("1", Widgets.Text(Entry + "/RedDot/NumText"));
        var orbs = Orbs;
        Open();
        Player.Tap("PassUI/TabButtons/TabButton1");
        Player.Tap(Tasks + "SeasonTasks/PassTaskItem0/NormalGraphic/Claim");
        Player.Wait(0.5f);
        Assert.Equal(40, Pass.GetPoint());
        // The reward is already paid, so a second tap in the same place must leave the points at
        // 40.
        Player.Tap(Tasks + "SeasonTasks/PassTaskItem0");
        Assert.Equal((40, "1"), (Pass.GetPoint(), Widgets.Text("PassUI/Content/Progress/CurrentNode/Text")));

        Player.Tap("PassUI/TabButtons/TabButton0");
        Player.Wait(0.3f);
        Player.Tap(Row(0) + "Normal/FreeRewards/Items/ClaimButton");
        // Once claimed, the gift answers a tap with its details instead of another orb.
        Player.Tap(Row(0) + "Normal/FreeRewards/Items/Item0");
        Assert.True(Widgets.IsShown("ElementDetailUI"));
        Assert.Equal(orbs + 1, Orbs);
        Assert.False(Widgets.IsShown(Entry + "/RedDot"));
    }

    /// <summary>
    /// Each case starts at 40 points. A paid "Supper" ticket adds 500 and gives 540, "Normal" adds
    /// none, and a refused payment changes nothing.
    /// </summary>
    [Theory]
    [InlineData("Normal", true, 40)]
    [InlineData("Supper", true, 540)]
    [InlineData("Supper", false, 40)]
    public void ATicketOpensTheSecondRowAndAThirdTask(string offer, bool isPaid, int points)
    {
        Pass.AddPoint(40);
        Open();
        Player.Tap(BuyButton);
        Player.Tap($"PassBuyUI/Dialog/Content/{offer}/BuyButton");
        Player.AnswerStore(isPaid);
        Player.Wait(1);
        Assert.Equal(isPaid, Widgets.IsShown(Row(0) + "Normal/PassRewards/Items/ClaimButton"));
        Assert.Equal(isPaid, !Widgets.IsShown(BuyButton));

        Player.Tap("PassUI/TabButtons/TabButton1");
        Assert.Equal(isPaid, Widgets.IsShown(Tasks + "DailyTasks/PassTaskItem2/NormalGraphic"));
        Assert.Equal(points, Pass.GetPoint());
    }

    /// <summary>
    /// One skip costs 10 gems: from level 0, with 45 points, 10 gems buy level 1 and leave 0, while
    /// 9 gems stay 9.
    /// </summary>
    [Theory]
    [InlineData(10, 1, 0)]
    [InlineData(9, 0, 9)]
    public void ALevelIsSkippedForGems(int gems, int level, int left)
    {
        PlayerManager.CostCurrency(CurrencyType.Gem, Gems - gems);
        Pass.AddPoint(45);
        Open();
        Player.Tap(Row(1) + "Normal/SkipButton");
        Player.Wait(0.25f);
        Player.Tap(Hands.PlaceOf(Widgets.Get(Yes))); // as the second click of a double click may
        Player.Wait(0.5f);
        // The early tap fell on the button a quarter second after the question was asked and must
        // not have paid. The double click below must pay once.
        Assert.Equal(gems, Gems);
        Player.DoubleClick(Yes);

        Assert.Equal((level, left), (Pass.Levels.GetCurrentLevel(), Gems));
    }

    [Fact]
    public void TheSecondClickOfADoubleClickDoesNothing()
    {
        Pass.Tasks.GetSeasonTasks()[4]!.FillCollectCount();
        Pass.Tasks.GetSeasonTasks()[5]!.FillCollectCount();
        Player.Tap(Entry);
        Player.Wait(0.2f);
        // A tap on the close button so soon after opening has to be ignored, or the tabs tapped
        // next would be gone.
        Player.Tap(Hands.PlaceOf(Widgets.Get("PassUI/CloseButton")));
        Player.Tap("PassUI/TabButtons/TabButton1");
        Player.Wait(0.3f);
        // Two tasks are finished and one is claimed here, so the dot must still count 1.
        Player.DoubleClick(Tasks + "SeasonTasks/PassTaskItem0");
        Assert.Equal("1", Widgets.Text("PassUI/TabButtons/TabButton1/Dot/Text"));

        Player.Tap("PassUI/TabButtons/TabButton0");
        Player.Wait(0.3f);
        var gift = Hands.PlaceOf(Widgets.Get(Row(0) + "Normal/FreeRewards/Items/Item0"));
        Player.Tap(gift);
        Player.Tap(gift);
        Assert.Equal((true, false), (Pass.Rewards.IsClaimedFreeReward(0), Widgets.IsShown("ElementDetailUI")));
    }

    [Fact]
    public void PointsPastTheEndPayInOneOrbAndOnlyWithATicket()
    {
        // 375 points past the end are two full rounds of 150 and 75 over. One claim pays both
        // rounds in a single orb and leaves the 75.
        Pass.AddPoint(Pass.Levels.GetMaxCost() + 375);
        Open();
        // The bound of eight ends the loop should the button stay shown.
        for (var jump = 0; jump < 8 && Widgets.IsShown(Rewards + "NavButton"); jump++)
        {
            Player.Tap(Rewards + "NavButton");
            Player.Wait(0.6f);
        }
        var orbs = Orbs;
        Player.Tap(Row(30) + "Loop/Item");
        Player.Tap("PassBuyUI/Dialog/Content/Normal/BuyButton");
        Player.AnswerStore(true);
        Player.Wait(1);
        // Paying for the ticket opens the gift but does not fetch it.
        Assert.Equal(orbs, Orbs);
        Player.Tap(Row(30) + "Loop/Item/Claim");

        Assert.Equal((orbs + 1, 75), (Orbs, Pass.Levels.GetOverflowPoint()));
        Assert.Equal("75/150", Widgets.Text("PassUI/Content/Progress/Text"));
    }

    [Fact]
    public void TheTasksScrollAndGoLeadsToTheWork()
    {
        Open();
        Player.Tap("PassUI/TabButtons/TabButton1");
        Player.Wheel(Hands.ScreenMiddle, -4);
        Player.Wait(1);
        Player.Tap(Tasks + "SeasonTasks/PassTaskItem4/NormalGraphic/GuideButton");
        Player.Wait(1);

        Assert.False(Widgets.IsShown("PassUI"));
    }

    [Fact]
    public void TheWindowsCloseWithTheSeasonAndTheNextComesByItself()
    {
        Open();
        Player.Tap(BuyButton);
        LetPass(Pass.GetRemainSeconds());
        Player.Wait(0.5f);
        Assert.DoesNotContain(["PassUI", "PassBuyUI", Entry], Widgets.IsShown);

        // Coarser frames get through the long wait for the next season in fewer steps.
        Player.FrameSeconds = 0.25f;
        Player.WaitUntil(static () => Widgets.IsShown(Entry), 310);
        Assert.Equal(2, Pass.GetPassID());
    }

    [Fact]
    public void InAWideWindowASecondColumnGoesOnWhereTheFirstLeavesTheView()
    {
        Pass.AddPoint(Pass.Levels.GetMaxCost());
        Open();
        Assert.Equal(PlaceOf(0).X, PlaceOf(4).X);

        Player.Resize(1920, 1080);
        Player.Wait(0.5f);
        Assert.Equal(PlaceOf(0).X, PlaceOf(4).X);
        // Rows 0 and 4 still share the first column, and row 6 stands level with row 1, so the
        // second column goes on five rows later.
        Assert.Equal(PlaceOf(1).Y, PlaceOf(6).Y);
        Assert.True(PlaceOf(6).X > PlaceOf(1).X);
        var orbs = Orbs;
        Player.Tap(Row(6) + "Normal/FreeRewards/Items/ClaimButton");
        Assert.True(Pass.Rewards.IsClaimedFreeReward(6));
        Assert.Equal(orbs + 1, Orbs);
        Player.Wheel(Hands.ScreenMiddle, -60);
        Player.Wait(1);
        Assert.True(Widgets.IsShown(Row(Pass.Levels.GetMaxLevelCount()) + "Loop"));

        Player.Resize(720, 1280);
        Player.Wait(0.5f);
        Player.Wheel(Hands.ScreenMiddle, 60);
        Player.Wait(1);
        Assert.Equal(PlaceOf(0).X, PlaceOf(4).X);

        static Vector2 PlaceOf(int level) => Widgets.Get(Row(level) + "Normal").Parent!.Rect!.AnchoredPosition;
    }

    private static string Row(int level) => $"{Rewards}RewardArea/LoopViewV/Viewport/Content/PassReward_{level}/";

    /// <summary>
    /// Half a second passes before the next tap, because the window ignores taps just after it
    /// opens.
    /// </summary>
    private void Open()
    {
        Player.Tap(Entry);
        Player.Wait(0.5f);
    }
}
