/*
 * Teaches groups directly through GuideManager and checks their order, their end and what a
 * restart does to them. Open queues the lessons, HearAll taps through the talks that follow, and
 * the list of first lines tells which groups spoke.
 */
using OrvoFramework.Game;
using OrvoGame.Guide;
using OrvoGame.Player;
using OrvoGame.UI;

namespace Tolvan.Play.Tests.Guide;

/// <summary>NoRoom, DailyChest and Resting are one talk each; Book is one that doesn't go on after a restart.</summary>
public sealed class GuideManagerTests : PlayTest
{
    /// <summary>
    /// Runs before each test, since the guide has to be on for a group to start.
    /// </summary>
    public GuideManagerTests() => PlayerManager.GetGuideData().OpenGuide = true;

    private static int? Talk => UIManager.FindUI<TalkUI>()?.Line?.ID;

    [Fact]
    public void TwoGroupsSpeakOneAfterTheOtherAndNeverAgain()
    {
        Open(Lesson.DailyChest, Lesson.NoRoom);

        Assert.Equal([19101, 18101], HearAll());
        Assert.False(GuideManager.IsCurrentGuiding());
        Player.Restart();
        Open(Lesson.DailyChest, Lesson.NoRoom, (Lesson)29);
        Assert.Empty(HearAll());
    }

    [Fact]
    public void EveryInterruptedGroupThatHasAWayBackGoesOnAfterARestart()
    {
        Open(Lesson.DailyChest, Lesson.Book, Lesson.NoRoom);

        Player.Restart();

        // The order is no longer that of teaching: 18101 now precedes 19101. Book does not resume
        // but counts as finished.
        Assert.Equal([18101, 19101], HearAll());
        Assert.True(GuideManager.IsGuideGroupFinished(Lesson.Book));
        Assert.False(GuideManager.IsForceGuiding());
    }

    [Fact]
    public void AStoppedStepLeavesNoWindowAndNoPauseAndIsNotDone()
    {
        Open(Lesson.Resting);
        Assert.True(Stage.World.IsPause());

        GuideManager.StopCurrentGuide();

        Assert.False(Stage.World.IsPause());
        Assert.Empty(HearAll());
        Player.Restart();
        // The talk returns after the restart, so stopping did not mark the group as done.
        Assert.Equal([39101], HearAll());
    }

    [Fact]
    public void NothingWaitsForAnAreaThatCannotBeOpened()
    {
        Open(Lesson.SecondArea);

        Assert.True(GuideManager.IsGuideGroupFinished(Lesson.SecondArea));
        Assert.True(UIManager.IsClosed<RayCastMaskUI>());
    }

    private static void Open(params Lesson[] lessons) => Array.ForEach(lessons, GuideManager.Teach);

    /// <summary>The first line of each talk.</summary>
    private List<int> HearAll()
    {
        var heard = new List<int>();
        // Each look at Talk follows a pause of 0.6 seconds, which gives the next talk time to
        // open; the loop ends when none has.
        for (Player.Wait(0.6f); Talk is { } line; Player.Wait(0.6f))
        {
            // 19101 % 100 is 1 and is kept; 19102 would give 2 and be skipped.
            if (line % 100 == 1)
                heard.Add(line);
            Player.Tap(Hands.ScreenMiddle);
        }
        return heard;
    }
}
