namespace Tolvan.Play.Tests.Levels;

public sealed class GoalDialogTests : RunTest
{
    /// <summary>A thing is named only where just this one is to be merged or hatched.</summary>
    [Theory]
    [InlineData(124, false)]
    [InlineData(44, false)]
    [InlineData(137, false)]
    [InlineData(147, false)]
    [InlineData(66, true)]
    public void ItSaysWhatIsReallyWanted(int level, bool isNamed)
    {
        Stage.Level(Player, level, begin: false);
        Stage.HearOut(Player);
        Player.Wait(0.5f);
        Assert.Equal(isNamed, Widgets.Text("LevelGoalUI/Dialog/DesText").StartsWith("Wanted: ", StringComparison.Ordinal));
    }
}
