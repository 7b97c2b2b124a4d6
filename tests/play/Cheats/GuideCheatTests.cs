/*
 * Tries the developer tools that play, skip and switch off the beginner's guide. The tests work
 * through the panel or a key and read the result from the guide manager, from the windows shown,
 * and from the mail feature, which stands for all that the guide unlocks.
 */
using OrvoGame.Data.Instruction;
using OrvoGame.Guide;
using OrvoGame.Player;

namespace Tolvan.Play.Tests;

public sealed class GuideCheatTests() : CheatTest(isBeginner: true)
{
    private static bool IsMailOpen => InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenMail);

    private static string[] GuideWindows =>
        [.. new[] { "TalkUI", "GuideMaskUI", "GuideHandUI", "GuideHandSceneUI", "GuideHeadUpUI" }.Where(Widgets.IsShown)];

    [Theory]
    [InlineData(11)]
    [InlineData(12)]
    [InlineData(14)]
    public void OneKeyEndsTheTutorialForGood(int step)
    {
        Player.Wait(1);
        Panel.Use("Play guide ID", step);
        // The guide must be visible first, or the empty list after the key would prove nothing.
        Player.WaitUntil(static () => GuideWindows.Length > 0);
        Player.Type(Key.Z);
        Player.Wait(2);
        Assert.Empty(GuideWindows);
        Player.LookAt(Stage.World.BeginPos + new Vector2Int(3, 3));

        // Ending the guide has to be saved, so both checks are made again after a restart.
        Player.Restart();
        Player.Wait(2);
        Assert.Empty(GuideWindows);
        Assert.True(IsMailOpen);
    }

    [Fact]
    public void TheTwoHalvesOfThatKeyHaveARowEach()
    {
        Panel.Use("Switch the guide off");
        Assert.Equal((false, false), (PlayerManager.GetGuideData().OpenGuide, IsMailOpen));
        Panel.Use("Open every feature");
        Assert.True(IsMailOpen);
    }

    [Theory]
    [InlineData(181, true)]
    [InlineData(180, false)]
    [InlineData(182, false)]
    [InlineData(7, false)]
    public void OnlyAStepThatExistsIsPlayed(int id, bool plays)
    {
        // Stops the beginner's own guide, so that a step found running comes from the panel.
        GuideManager.StopCurrentGuide();
        Panel.Use("Play guide ID", id);
        // The last digit is the step and the rest the group: 181 is step 1 of group 18. The other
        // ids must leave that step unplayed.
        Assert.Equal(plays, GuideManager.IsStepGuiding(18, 1));
    }

    [Fact]
    public void AStepSetForTheStartWaitsForIt()
    {
        Panel.Use("Guide at start", 61);
        Assert.False(GuideManager.IsCurrentGroupGuiding(6));
        Panel.Use("Restart");
        // The panel's opener shows that the restarted game is up; two more frames let the guide
        // begin.
        Player.WaitUntil(static () => Host.Gui.Find(CheatPanel.Opener) is not null);
        Player.Step(2);
        Assert.True(GuideManager.IsCurrentGroupGuiding(6));
    }
}
