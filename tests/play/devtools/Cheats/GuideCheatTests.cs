/*
 * Starts as a beginner, with the tutorial running, and checks the ways the developer tools end,
 * switch off or start it. The Z key must end it from whichever guide window is up, and for good.
 * The rows by ID must play a step at once, jump within a running group or wait for the next start.
 */
using OrvoGame.Data.Instruction;
using OrvoGame.Guide;
using OrvoGame.Player;

namespace Tolvan.Play.Tests;

public sealed class GuideCheatTests() : CheatTest(isBeginner: true)
{
    private static bool IsMailOpen => InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenMail);

    /// <summary>
    /// The guide windows shown right now; an empty result is taken as proof that no guide is on
    /// screen.
    /// </summary>
    private static string[] GuideWindows =>
    [
        .. new[] { "TalkUI", "GuideMaskUI", "GuideHandUI", "GuideHeadUpUI", "RayCastMaskUI", "GuideElementTipUI" }
            .Where(Widgets.IsShown),
    ];

    [Theory]
    [InlineData("TalkUI")]
    [InlineData("GuideHandUI")]
    [InlineData("GuideHeadUpUI")]
    [InlineData("GuideMaskUI")]
    [InlineData("RayCastMaskUI")]
    [InlineData("GuideElementTipUI")]
    public void OneKeyEndsTheTutorialForGood(string window)
    {
        // Plays the tutorial up to the moment this window is up, so that the key is tried against
        // each kind of window.
        new Pupil(Player).PlayUntil(() => GuideWindows.Contains(window));
        Player.Type(Key.Z);
        Player.Wait(2);
        Assert.Empty(GuideWindows);
        // With the windows gone, the view must also be free: a move of two tiles has to change the
        // world point under the middle of the screen.
        var view = Hands.WorldAt(Hands.ScreenMiddle);
        Player.LookAt(Stage.World.GetScreenCenterTileIndex() + new Vector2Int(2, 2));
        Assert.NotEqual(view, Hands.WorldAt(Hands.ScreenMiddle));

        // A new start reads the save, so a tutorial ended only in memory would show its windows
        // again.
        Player.Restart();
        Player.Wait(2);
        Assert.Empty(GuideWindows);
        Assert.True(IsMailOpen);
    }

    [Fact]
    public void TheTwoHalvesOfThatKeyHaveARowEach()
    {
        Panel.Use("Switch the guide off");
        // Switching the guide off must not open the features as well; mail stays shut until the
        // second row is used.
        Assert.Equal((false, false), (PlayerManager.GetGuideData().OpenGuide, IsMailOpen));
        Panel.Use("Open every feature");
        Assert.True(IsMailOpen);
    }

    /// <summary>
    /// Only 181 leads to step 1 of NoRoom. Its neighbours 180 and 182 must not be taken for it.
    /// </summary>
    [Theory]
    [InlineData(181, true)]
    [InlineData(180, false)]
    [InlineData(182, false)]
    [InlineData(7, false)]
    public void OnlyAStepThatExistsIsPlayed(int id, bool plays)
    {
        // The beginner's own guide is under way and has to stop first, or this would test a jump
        // out of a running group.
        GuideManager.StopCurrentGuide();
        Panel.Use("Play guide ID", id);
        Assert.Equal(plays, GuideManager.IsStepGuiding(Lesson.NoRoom, 1));
    }

    [Fact]
    public void AGroupUnderWayJumpsToTheStep()
    {
        Player.WaitUntil(static () => Widgets.IsShown("TalkUI"));
        // ID 14 is step 4 of Merging. The dialogue of the step that was left must be gone too.
        Panel.Use("Play guide ID", 14);
        Player.Wait(2);
        Assert.True(GuideManager.IsStepGuiding(Lesson.Merging, 4));
        Assert.False(Widgets.IsShown("TalkUI"));
    }

    [Fact]
    public void AStepSetForTheStartWaitsForIt()
    {
        Panel.Use("Guide at start", 61);
        Assert.False(GuideManager.IsCurrentGroupGuiding(Lesson.WakeEggs));
        Panel.Use("Restart");
        // The panel's opener shows that the tools are up again; the two steps after it give the
        // stored guide time to begin.
        Player.WaitUntil(static () => Host.Gui.Find(CheatPanel.Opener) is not null);
        Player.Step(2);
        Assert.True(GuideManager.IsCurrentGroupGuiding(Lesson.WakeEggs));
    }
}
