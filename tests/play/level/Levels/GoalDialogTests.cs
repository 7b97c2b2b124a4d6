/*
 * Checks the words that tell a player the goal of a level: whether the opening dialog names one
 * certain thing, and whether the goal panel has room for its texts. The first test reads the
 * dialog of a level that hasn't begun. The second opens only level 1 and puts the goal texts of
 * all levels into its two labels, one after the other.
 */
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Level;
using OrvoGame.World;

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
        // The level must not begin, since the dialog is read while it still stands open; the talk
        // before it is heard out first.
        Stage.Level(Player, level, begin: false);
        Stage.HearOut(Player);
        Player.Wait(0.5f);
        Assert.Equal(isNamed, Widgets.Text("LevelGoalUI/Dialog/DesText").StartsWith("Wanted: ", StringComparison.Ordinal));
    }

    [Fact]
    public void TheGoalOfEveryLevelHasRoomAtFullSize()
    {
        Stage.Level(Player, 1);
        var (name, task) = (Find("NameText"), Find("DescText"));
        var small = new List<string>();
        foreach (var level in ConfigManager.Level.GetKeyList())
        {
            var missions = WorldManager.LoadMapMetaData(LevelManager.GetLevelMapID(level))!.MissionList;
            // Slot 0 is the goal; the slots after it are the stars.
            var goal = ConfigManager.Mission[missions[0]]!;
            (name.Text, task.Text) = (Lang.Get(goal.Name), Lang.Get(goal.Desc));
            small.AddRange(new[] { name, task }.Where(IsTooLarge).Select(label => $"{level}: {label.Text}"));
        }

        Assert.Empty(small);

        static Label Find(string label)
        {
            var found = Widgets.Get($"LevelMainUI/Goal/Content/{label}").Get<Label>()!;
            // A label that may shrink would fit its text by making it smaller, and a text that is
            // too long would go unnoticed.
            found.Shrink = false;
            return found;
        }

        static bool IsTooLarge(Label label) => label.Object.Rect!.Size is var room
            && (label.MeasuredWidth > room.X || label.MeasuredHeight > room.Y);
    }
}
