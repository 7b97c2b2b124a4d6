/*
 * Checks how data tables become typed rows, first with the real tables and then with small ones
 * built in memory. LoadTables or ParseConfig fills the static ConfigManager, while the other tests
 * feed a DataTable to a BaseCfg of one row type. A fault makes the parse return false and leaves
 * one line in the log, so LogLines is opened before the parse.
 */
using System.Reflection;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.World.Element;

namespace OrvoGame.Tests;

public class ConfigManagerTests : GameTest
{
    [Fact]
    public void AllRealTablesAreReadWithoutAWarning()
    {
        using var lines = new LogLines();

        Assert.True(LoadTables());

        Assert.Empty(lines);
        // Reflection finds a table that is declared but not filled. The count below has to change
        // with the number of public static properties.
        var properties = typeof(ConfigManager).GetProperties(BindingFlags.Static | BindingFlags.Public);
        Assert.Equal(43, properties.Length);
        Assert.All(properties, static property => Assert.NotNull(property.GetValue(null)));
        Assert.Equal(120, ConfigManager.CoreData.initCoinLimit);
        var flower = ConfigManager.Element[1001301]!;
        Assert.Equal((ElementKind.Normal, 2, Vector2Int.One), (flower.Kind, flower.Level, flower.Size));
    }

    [Fact]
    public void LoadingStopsAtAMissingTable()
    {
        using var lines = new LogLines();

        Assert.False(ConfigManager.ParseConfig());

        // One line, not one per table: parsing gives up at the first missing table.
        Assert.Equal(["can't get data table : lang.ob"], lines);
    }

    /// <summary>Also in a player's downloaded tables, which no linter has seen.</summary>
    [Theory]
    [InlineData(new[] { "id", "score" }, "3,4", "can't find key charge")]
    [InlineData(new[] { "id", "charge", "score" }, 7, "unexpected type : String in score")]
    [InlineData(new[] { "id", "score", "charge" }, "3,x", "config field parse error : string => int error (3,x)")]
    public void ABadCellIsNamed(string[] columns, object score, string fault)
    {
        var table = new DataTable("piggybank.ob");
        // The id cell is 1 and each further cell 2, except score. So the first case lacks only
        // charge, the second has a number where text is expected, and the third has text whose x
        // is no int.
        table.Parse(TableFile.Write(columns, [1, .. columns[1..].Select(name => name == "score" ? score : 2)]));
        using var lines = new LogLines();

        Assert.False(new BaseCfg<PiggyBankCfgLine>().Parse(table));

        Assert.Equal([fault], lines);
    }

    [Fact]
    public void RowsKeepTheOrderOfTheFile()
    {
        var table = new DataTable("daily_reward.ob");
        table.Parse(TableFile.Write(["id", "reward"], [5, 50], [2, 20], [9, 90]));
        var rewards = new BaseCfg<DailyRewardCfgLine>();

        Assert.True(rewards.Parse(table));

        Assert.Equal([5, 2, 9], rewards.GetKeyList());
        Assert.Equal([50, 20, 90], rewards.GetLineList().Values.Select(static line => line.Reward));
        Assert.Equal(3, rewards.LineCount);
        Assert.Null(rewards[3]);
    }
}
