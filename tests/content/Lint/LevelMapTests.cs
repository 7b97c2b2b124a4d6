using Tolvan.Content.Lint;

namespace Tolvan.Content.Tests;

/// <summary>Small maps in the place of the first level's, against the game's own tables.</summary>
public class LevelMapTests
{
    private const int Bud = 50010;
    private const int DewCrystal = 50020;

    private static readonly string[] Things =
    [
        "thing o 1001101", "thing i 1001201", "thing u 1001301", "thing c 1200201", "thing 1 7001100",
        "thing h 3000101", "thing S 3400101", "thing e 3400504", "thing P 3400601",
    ];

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
        content.Change("world_mission", "param_value", $"{holds + 1}", mission);

        Assert.Equal($"mission {mission} asks for {holds + 1}, the map holds {holds}", Assert.Single(Faults(content)));
    }

    [Theory]
    [InlineData("10012010 mask at 0,0", "..aa", ".iii", null)]
    [InlineData("10012010 mask at 0,0", ".aaa", ".iii", "wants 1001201 on its seal")]
    [InlineData("10012010 mask at 0,0", ".aaa", ".iii", "the map holds 0")]
    [InlineData("10012010 mask at 1,0", "..aa", ".iii", "a bare tile of the clear land")]
    [InlineData("1", "..aa", ".iii", "mist needs `mask`")]
    public void WhatIsUnderMistCountsOnlyWhenItsSealCanBeOpened(string area, string mist, string things, string? fault)
    {
        using var content =
            Level($"missions {Bud} 0 0 0", $"area a {area}", "land", "mmmm", "", "mist", mist, "", "things", things);

        if (fault is null)
            Assert.Empty(Faults(content));
        else
            Assert.Contains(Faults(content), line => line.Contains(fault));
    }

    private static ContentFixture Level(params string[] lines) =>
        new ContentFixture().WithRealContent().With("data/map/map00101.txt", [.. Things, "area . 0 dry 2", .. lines]);

    private static string[] Faults(ContentFixture content)
    {
        var report = new Report();
        Linter.Check(content.Folder, report);
        return [.. report.Errors.Where(line => line.Contains("map00101")).Select(line => line.Split(": ", 2)[1])];
    }
}
