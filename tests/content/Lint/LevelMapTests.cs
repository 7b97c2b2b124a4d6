/*
 * Checks how the linter weighs what missions ask for against what a level map can yield. Level
 * lays a map of a few signs over the real content as map00101, a test changes or adds table rows,
 * and Faults runs the linter and returns the messages about that map without their path. The
 * counting tests ask for one more than the map should hold, so that the message itself reveals the
 * count. The mist tests look at whether a seal can be reached and opened.
 */
using Tolvan.Content.Lint;

namespace Tolvan.Content.Tests;

/// <summary>Small maps in the place of the first level's, against the game's own tables.</summary>
public class LevelMapTests
{
    private const int Bud = 50010;
    private const int DewCrystal = 50020;
    private const int Coin = 1900101;
    /// <summary>
    /// Fountain, GenerousCap, Present and LookAlike get their world_element rows from the test that
    /// counts with them.
    /// </summary>
    private const int Fountain = 3599001;
    private const int GenerousCap = 3599002;
    private const int Present = 3599003;
    private const int LookAlike = 3599007;

    /// <summary>
    /// Binds letters to element ids for the `things` pictures. A test that needs further letters
    /// appends its own `thing` lines.
    /// </summary>
    private static readonly string[] Things =
    [
        "thing o 1001101", "thing i 1001201", "thing u 1001301", "thing c 1200201", "thing 1 7001100",
        "thing h 3000101", "thing S 3400101", "thing e 3400504", "thing P 3400601",
    ];

    /// <summary>
    /// Several cases come in pairs around a threshold: eight o hold 1 for Bud and seven hold 0,
    /// while 111u holds 3 for DewCrystal and 11u holds 0.
    /// </summary>
    [Theory]
    [InlineData(Bud, "mmmmmmmm", "oooooooo", 1)]
    [InlineData(Bud, "mmmmmmm", "ooooooo", 0)]
    [InlineData(Bud, "mm", "uS", 1)]
    [InlineData(DewCrystal, "mmm", "11u", 0)]
    [InlineData(DewCrystal, "mmmm", "111u", 3)]
    [InlineData(50070, "mmm", "eee", 0)]
    [InlineData(50070, "mmmm", "111e", 2)]
    [InlineData(50041, "mmmmmmmmm", "ooooooooo", 1)]
    [InlineData(50042, "mMMMWW", "c....o", 3)]
    [InlineData(50043, "mmm", "hoh", 2)]
    [InlineData(50053, "mmmmmm", "11111u", 16)]
    [InlineData(50153, "m", "P", 1)]
    public void AMissionMayAskForWhatTheMapHoldsAndNoMore(int mission, string land, string things, int holds)
    {
        using var content = Level($"missions {mission} 0 0 0", "land", land, "", "things", things);
        // Asking for exactly `holds` would give no fault and so no count to read.
        content.Change("world_mission", "param_value", $"{holds + 1}", mission);

        Assert.Equal($"mission {mission} asks for {holds + 1}, the map holds {holds}", Assert.Single(Faults(content)));
    }

    /// <summary>
    /// With mist ..aa the i in column 1 lies open, so the seal can get its 1001201. With .aaa all
    /// three i lie under the very mist they would have to open, and the map holds 0.
    /// </summary>
    [Theory]
    [InlineData("10012010 mask at 0,0", "..aa", ".iii", null)]
    [InlineData("10012010 mask at 0,0", ".aaa", ".iii", "wants 1001201 on its seal")]
    [InlineData("10012010 mask at 0,0", ".aaa", ".iii", "the map holds 0")]
    [InlineData("10012010 mask at 1,0", "..aa", ".iii", "a bare tile that is not deep asleep")]
    [InlineData("1", "..aa", ".iii", "mist needs `mask`")]
    public void WhatIsUnderMistCountsOnlyWhenItsSealCanBeOpened(string area, string mist, string things, string? fault)
    {
        using var content =
            Level($"missions {Bud} 0 0 0", $"area a {area}", "land", "mmmm", "", "mist", mist, "", "things", things);

        // The same locked map brings a fault of the seal and one of the mission, so a case looks
        // for one matching line among several.
        if (fault is null)
            Assert.Empty(Faults(content));
        else
            Assert.Contains(Faults(content), line => line.Contains(fault));
    }

    /// <summary>Each thing that isles of their own are about, beside an isle where it is missing.</summary>
    [Theory]
    [InlineData(10, 1001101, "drift 1001101 count 2..3 group 1..2 every 50..60", "m", ".", 20)]
    [InlineData(3, 1001201, "drift 1001101 count 5..5 group 1..1 every 600..600", "m", ".", 2)]
    [InlineData(3, 1001101, "", "m", "o", 0)]
    [InlineData(17, Fountain, "", "mm", "F.", 40)]
    [InlineData(11, GenerousCap, "", "m", "C", 66)]
    [InlineData(3, 1001101, "", "m", "C", 66)]
    [InlineData(3, 1001101, "ground\nf.\n", "mm", ".C", 132)]
    [InlineData(21, Present, "", "mm", "QQ", 2)]
    [InlineData(3, 1003201, "", "mm", "QQ", 4)]
    [InlineData(3, 1900201, "", "mmmm", "Riii", 2)]
    [InlineData(3, 1900201, "", "mmmm", "Rii.", 0)]
    [InlineData(29, 1001301, "", "mm", "Du", 8)]
    [InlineData(29, 1001301, "", "mm", ".u", 0)]
    [InlineData(16, 0, "", "mWWWWW", "Y.....", 4)]
    [InlineData(3, 1001201, "", "mmm", "rro", 1)]
    [InlineData(3, 1001201, "", "mmm", "rrr", 0)]
    [InlineData(3, LookAlike, "", "mmmmmm", "ooooor", 0)]
    public void AMissionMayCountWhatAnIsleIsAbout(
        int sort, int target, string line, string land, string things, int holds)
    {
        // `line` goes before the land because it may be a drift or a whole ground picture with its
        // own line breaks.
        using var content = Level(
            $"missions {Bud} 0 0 0", "thing F 3599001", "thing C 3599002", "thing Q 3599003", "thing R 3599004",
            "thing D 3599005", "thing Y 3599006", "thing r 3599007", line, "land", land, "", "things", things);
        // The added ids match the `thing` lines above. Three i pay the element_cost of R and yield
        // its reward_num of 2, two i yield 0; two Q with count1=2 and a smallest amount of 1 yield
        // 4.
        content.Add("world_element", Coin, $"id={Fountain} type_id={Fountain} fission_id=9001 chain_id= des=34102")
            .Add("world_element", Coin, $"id={GenerousCap} type_id={GenerousCap} fission_id=9002 chain_id= des=34102")
            .Add("world_element", 9000000, $"id={Present} type_id={Present} params=901")
            .Add("world_element", 9000000, "id=3599004 type_id=3599004 kind=18 params=901")
            .Add("world_element", 9000000, "id=3599005 type_id=3599005 kind=23 params=1")
            .Add("world_element", 9000000, "id=3599006 type_id=3599006 kind=20 params=")
            .Add("world_element", 1001101, $"id={LookAlike} state=1 chain_id= des=34102")
            .Add("world_fission", 3400801, "id=9001 auto_produce=1900201,1,1 auto_interval=15,15")
            .Add("world_fission", 3400101,
                "id=9002 count=99999 click_limit=6 click_interval=10,10 kind=2 click_kind_product=1001101,2,1")
            .Add("world_box_kind", 18, "id=901 level_reward=901")
            .Add("world_box", 181, "id=901 reward1=1003201,1,3|1003201,2,1 count1=2 count2=0")
            .Add("world_elementup", 2100101,
                "id=901 cost_value=0 element_cost=1001201,3,9 next_id=1001101 reward_id=1900201 reward_num=2");
        // Bud's row is turned into the mission under test, so the `missions` line can stay the
        // same for all sorts.
        content.Change("world_mission", "sort", $"{sort}", Bud);
        content.Change("world_mission", "param_id", $"{target}", Bud);
        content.Change("world_mission", "param_value", $"{holds + 1}", Bud);

        Assert.Equal($"mission {Bud} asks for {holds + 1}, the map holds {holds}", Assert.Single(Faults(content)));
    }

    /// <summary>
    /// Mist a covers columns 2 and 3, b covers 4 and 5. A seal of b at 2,0 is reached once a is
    /// open from 1,0; with a's seal at 4,0 each waits for the other.
    /// </summary>
    [Theory]
    [InlineData("1,0", "2,0", null)]
    [InlineData("4,0", "2,0", "b has its seal under another mist that never lifts")]
    public void ASealMayLieUnderAnotherMistButNotEachUnderTheOther(string first, string second, string? fault)
    {
        using var content = Level(
            $"missions {Bud} 0 0 0", $"area a 10012010 mask at {first}", $"area b 10013010 mask at {second}",
            "land", "mmmmmmmm", "", "mist", "..aabb..", "", "things", "i..u.uSu");

        // LastOrDefault gives null only for an empty list, so the first case also proves that
        // there is no fault.
        Assert.Equal(fault, Faults(content).LastOrDefault());
    }

    private static ContentFixture Level(params string[] lines) =>
        new ContentFixture().WithRealContent()
            .With("data/map/levels/map00101.txt", [.. Things, "area . 0 dry 2", .. lines]);

    private static string[] Faults(ContentFixture content)
    {
        var report = new Report();
        Linter.Check(content.Folder, report);
        // The rows that a test adds must break no rule of their own table, or the count would rest
        // on bad data.
        Assert.DoesNotContain(report.Errors, line => line.Contains("world_element"));
        // Cuts at the first ": " only, so a message that has another one stays whole.
        return [.. report.Errors.Where(line => line.Contains("map00101")).Select(line => line.Split(": ", 2)[1])];
    }
}
