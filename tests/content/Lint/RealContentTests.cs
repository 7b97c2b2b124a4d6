/*
 * Runs the linter over the game's own data, first as it stands and then with something spoilt. The
 * other tests put the real content into a fixture, change a cell, a row or a file there, lint the
 * fixture's folder and look for the expected message. A rule that has stopped working shows up as
 * a missing message, and a change to the real data can make a case here fail because its value no
 * longer breaks the rule.
 */
using Tolvan.Content.Lint;
using Xunit.Abstractions;

namespace Tolvan.Content.Tests;

/// <summary>The game's own data: sound as it is, and each rule awake when one cell of it is spoilt.</summary>
public class RealContentTests(ITestOutputHelper output)
{
    [Fact]
    public void TheContentIsSound()
    {
        // Lints the real folder itself, not a fixture.
        var report = new Report();
        Linter.Check(ContentFolder.Find(), report);
        // Warnings are printed beside the errors for the reader, but only errors fail the test.
        foreach (var line in report.Errors.Concat(report.Warnings))
            output.WriteLine(line);
        Assert.Empty(report.Errors);
    }

    /// <summary>
    /// Many values lie just past a limit taken from other data: a price of 121 where a new camp
    /// holds 120, or mission_tier 25 where the island has 24 missions. When such data changes, the
    /// value and the number in the expected text must follow.
    /// </summary>
    [Theory]
    [InlineData("lang", 36, "en", "Play {0}", "gets 0 arguments")]
    [InlineData("lang", 161, "en", "Buy {0", "a brace that holds no argument")]
    [InlineData("talk", 1103, "next_id", "1101", "leads back to 1101")]
    [InlineData("exp", 3, "magic_power", "2", "must rise")]
    [InlineData("exp", 1, "magic_power", "2", "the first worker has only 1")]
    [InlineData("exp", 36, "id", "37", "the camp has no such area")]
    [InlineData("world_element", 1001401, "merge", "", "1 (merge) without a merge result")]
    [InlineData("world_element", 1001401, "merge", "1001301,1,1", "leads back to 1001401")]
    [InlineData("world_element", 1001401, "type_id", "1001501", "count by their type, so name 1001501")]
    [InlineData("world_element", 1001401, "type_id", "7900001", "or that of a thing it merges with")]
    [InlineData("world_element", 1001401, "params", "", "4 (collect) needs its seconds")]
    [InlineData("world_element", 1001401, "chain_id", "13", "has another chain_id")]
    [InlineData("world_element", 9900989, "merge", "1700101,1,1", "needs a building of kind 5")]
    [InlineData("world_fission", 7900001, "click_produce", "7001200,1,1", "needs three 7001100")]
    [InlineData("world_fission", 3100101, "click_limit", "3", "fewer taps than the 5")]
    [InlineData("world_fission", 3100101, "click_interval", "", "needs click_limit and click_interval")]
    [InlineData("world_fission", 3100101, "click_kind_product", "", "ground of its kind would stop click_produce")]
    [InlineData("world_fission", 3100101, "kind", "0", "needs the ground in kind")]
    [InlineData("world_box", 11, "reward1", "3000101,1,1", "gives itself again and again")]
    [InlineData("world_npc", 1012, "dragonpower", "3", "more than three times that of 1011")]
    [InlineData("world_npc", 1012, "book_id", "2", "has another book_id")]
    [InlineData("world_mission", 10002, "mist", "2", "counts what the player has only with 0")]
    [InlineData("world_mission", 10003, "next_id", "10005", "no mission from 10001 on leads here")]
    [InlineData("chain", 12, "reward", "1,1", "2 rewards for 10 members")]
    [InlineData("chain", 12, "name", "21300", "name: another chain or a thing has it, too (13)")]
    [InlineData("world_element", 3511051, "des", "31204", "des: another thing has it, too (1001401)")]
    [InlineData("shop", 303, "price", "121", "a new camp holds 120")]
    [InlineData("shop", 101, "price", "21", "the tutorial buys shop row 101 for 21")]
    [InlineData("shop_trade", 111, "power", "50,50", "from must lie below to")]
    [InlineData("common_level", 5, "map_id", "104", "map 104 is taken")]
    [InlineData("common_level", 5, "pay_reward_cost", "1,2", "2 prices for")]
    [InlineData("dailytask", 1, "weight", "1", "1 weights for")]
    [InlineData("honor_pass", 1, "skip_tier", "90", "the pass has levels 1 to")]
    [InlineData("charge", 2, "bundle_id", "tolvan.gems1", "stands here twice")]
    [InlineData("charge", 2, "bundle_id", "tolvan.gems0", "tolvan.gems0 has no price")]
    [InlineData("active_rank_reward", 102, "rank_begin", "3", "rank 2 comes next")]
    [InlineData("active", 1, "mission_tier", "25", "the island has only 24 missions")]
    [InlineData("guide", 34, "des", "0", "this step shows a tip")]
    [InlineData("guide", 34, "return_id", "41", "must stay inside its group")]
    public void ARuleNoticesOneSpoiltCell(string table, int id, string column, string value, string fault)
    {
        using var content = new ContentFixture().WithRealContent();
        // Change takes the column and value before the id, unlike the order of the cases above.
        content.Change(table, column, value, id);
        AssertFault(fault, content);
    }

    /// <summary>
    /// The first case takes a name that row 36 already bears; the second has a space in it, which
    /// code could not use as a name.
    /// </summary>
    [Theory]
    [InlineData("Play", "Play is the name of 36, too")]
    [InlineData("Play on", "'Play on' is no name")]
    public void ATextsNameIsItsOwnAndFitForCode(string name, string fault)
    {
        // The fault names row 36 of the real texts, so this file adds row 99999 to them and does
        // not replace them.
        using var content = new ContentFixture().WithRealContent()
            .With("data/lang.tsv", "id:Int  en:String  name", $"99999  Play on  {name}");
        AssertFault(fault, content);
    }

    [Fact]
    public void TheDailyTradeNeedsAnOfferAtEveryPower()
    {
        using var content = new ContentFixture().WithRealContent();
        // The cell is a pair of from and to. Once all three rows start at 1, power 0 is left
        // without an offer.
        content.Change("shop_trade", "power", "1,50", 111, 112, 113);
        AssertFault("no offer of order 1 at power 0", content);
    }

    [Fact]
    public void TheDailyTradeNeedsADayThatTakesTime()
    {
        using var content = new ContentFixture().WithRealContent();
        var file = Path.Combine(content.Folder, "data/data/core_data.json");
        // The pattern begins inside the key and takes in its closing quote and the value. If the
        // real file held another number or other spacing, nothing would be replaced and the test
        // would fail for want of a fault.
        File.WriteAllText(file, File.ReadAllText(file).Replace("ShopTime\": 86400", "ShopTime\": 0"));
        AssertFault("DailyShopTime", content);
    }

    [Fact]
    public void AWorldWithoutItsMapIsNamed()
    {
        using var content = new ContentFixture().WithRealContent();
        File.Delete(Path.Combine(content.Folder, "data/map/map00006.txt"));
        content.Change("common_level", "map_id", "777", 5);
        var report = new Report();
        Linter.Check(content.Folder, report);
        // Collection wants exactly these two errors in this order: the map that row 5 now names,
        // then the deleted map of the camp. The first is compared by its end, since the path of
        // its table stands before it.
        Assert.Collection(report.Errors,
            line => Assert.EndsWith("map_id: content/data/map/map00777.txt is missing (5)", line),
            line => Assert.Equal("content/data/map/map00006.txt: the camp's map is missing", line));
    }

    [Fact]
    public void ABannersMissingPictureIsNamed()
    {
        using var content = new ContentFixture().WithRealContent();
        content.Change("guide", "title_effect", "eff_guide_juggle", 14);
        var report = new Report();
        Linter.Check(content.Folder, report);
        // A missing picture is only a warning, so AssertFault, which reads the errors, can't be
        // used. One line must name both pictures.
        Assert.Contains(
            report.Warnings, line => line.Contains("eff_guide_target") && line.Contains("eff_guide_juggle"));
    }

    /// <summary>
    /// Passes when one error contains the text. Others may stand beside it, because one spoilt cell
    /// can break several rules.
    /// </summary>
    private static void AssertFault(string fault, ContentFixture content)
    {
        var report = new Report();
        Linter.Check(content.Folder, report);
        Assert.Contains(report.Errors, error => error.Contains(fault));
    }
}
