/*
 * Compiles small text maps with MapCompiler and checks the binary result and the messages. Compile
 * writes the text into the fixture and returns the report with the bytes, and the readers at the
 * end take the bytes apart in the order in which they were written. That order is size, land,
 * things, missions, tile properties, drifts and areas, and two tests skip to the part they need by
 * adding up the sizes before it. A change of the format must therefore be followed in the readers
 * and in those sums.
 */
using System.Text;
using Tolvan.Content.Maps;
using Tolvan.Engine;

namespace Tolvan.Content.Tests;

public sealed class MapTests : IDisposable
{
    private const string Head = """
        missions 50010 0 0 0
        area . 0
        area a 7 dry 5
        thing t 1001101
        thing h 1600101
        drift 1001101 count 1..2 group 3..4 every 300..420

        """;

    /// <summary>
    /// The compiler looks up sizes and missions here. 1600101 covers 2 by 2 tiles, which the cases
    /// about water, areas and overlaps need.
    /// </summary>
    private readonly ContentFixture _content = new ContentFixture()
        .With("data/cfg/world_element.tsv", "id:Int  width:Byte  height:Byte", "1001101  1  1", "1600101  2  2")
        .With("data/cfg/world_mission.tsv", "id:Int", "50010");

    public void Dispose() => _content.Dispose();

    [Fact]
    public void AMapIsWrittenColumnByColumn()
    {
        var (report, bytes) = Compile(Head + """
            land
            mS
            .m
            ms

            mist
            .a
            ..
            ..

            things
            ..
            ..
            t.
            """);
        Assert.Empty(report.Errors);

        using var input = new BinaryReader(new MemoryStream(bytes!));
        Assert.Equal([101, 2, 3], Ints(input, 3));
        Assert.Equal([2, 3], Shorts(input, 2));
        // Columns come first: m . m on the left gives 1 0 1, then S m s on the right gives 4 1 4.
        Assert.Equal([1, 0, 1, 4, 1, 4], Ints(input, 6));
        Assert.Equal([2, 3], Shorts(input, 2));
        Assert.Equal([0, 0, 1001101, 0, 0, 0], Ints(input, 6));
        Assert.Equal([4], Shorts(input, 1));
        Assert.Equal([50010, 0, 0, 0], Ints(input, 4));
        // The fourth entry is column 1, row 0, the only tile under mist a. It carries that area's
        // 5 and 7 from the Head.
        Assert.Equal(
            [(1, 0, 0, 0), (0, 0, 0, 0), (1, 0, 0, 0), (1, 1, 5, 7), (1, 0, 0, 0), (1, 0, 0, 0)],
            Enumerable.Range(0, 6).Select(_ => Property(input)));
        // The upper ends of count and group are stored one higher: 1..2 becomes 1, 3 and 3..4
        // becomes 3, 5. The seconds on the next line are stored as they are.
        Assert.Equal([1, 1001101, 1, 3, 3, 5], Ints(input, 6));
        Assert.Equal((300, 420), (input.ReadSingle(), input.ReadSingle()));
        Assert.Equal([2], Ints(input, 1));
        Assert.Equal((0, "7", 1, 1, 0), Area(input));
        Assert.Equal((7, "", 1, 0, 0), Area(input));
        // Nothing may be left over, or a newly written field would go unnoticed.
        Assert.Equal(bytes!.Length, input.BaseStream.Position);
    }

    [Fact]
    public void GroundIsTheAreasUnlessATileHasItsOwn()
    {
        var (report, bytes) = Compile("""
            missions 0 0 0 0
            area . 0
            area a 1 dry 5 ground ember

            land
            mmMWSm

            ground
            .f..dm

            mist
            ..aaaa
            """);
        Assert.Empty(report.Errors);

        using var input = new BinaryReader(new MemoryStream(bytes!));
        // Skips three ints and two shorts, 12 + 4 bytes, to reach the land.
        input.BaseStream.Position = 16;
        Assert.Equal([1, 2, 1, 2, 1, 2], Ints(input, 6));
        // Skips the two shorts and six ints of the things, the short before the missions and their
        // four ints.
        input.BaseStream.Position += 4 + 6 * 4 + 2 + 4 * 4;
        // Tiles 2 and 3 take ember, 3, from their area. Tile 5 lies in the same area, but its own
        // sign m brings it back to meadow, 1.
        Assert.Equal([1, 2, 3, 3, 6, 1], Enumerable.Range(0, 6).Select(_ => Property(input).Kind));
    }

    [Fact]
    public void AHedgeIsAMaskOverGreenGround()
    {
        var (report, bytes) = Compile("""
            missions 0 0 0 0
            area . 0
            area a 10011010 mask at 0,0
            area b 10011011 hedge at 0,0
            land
            mmm

            mist
            .ab
            """);
        Assert.Empty(report.Errors);

        using var input = new BinaryReader(new MemoryStream(bytes!));
        // Land and things take 4 + 3 * 4 bytes each for three tiles, the header 12 and the
        // missions 2 + 16, which makes 62.
        input.BaseStream.Position = 2 * (4 + 3 * 4) + 12 + 2 + 4 * 4;
        // A property has 13 bytes, and its first three are the colour. They are read raw here
        // because Property insists on white, which the hedge's tile is not.
        Assert.Equal(
            ["FFFFFF", "FFFFFF", "00FF00"],
            Enumerable.Range(0, 3).Select(_ => Convert.ToHexString(input.ReadBytes(13))[..6]));
        Assert.Equal([0, 3], Ints(input, 2));
        // Mask and hedge share kind 2, so only the colour of the tile tells them apart.
        Assert.Equal([0, 2, 2], Enumerable.Range(0, 3).Select(_ => Area(input).Kind));
    }

    [Theory]
    [InlineData("land\nm.\n\nground\n.f\n", "map00101.txt:11: 'f' in column 2: on land, the first letter of meadow")]
    [InlineData("land\nmm\n\nground\n.x\n", "map00101.txt:11: 'x' in column 2: on land, the first letter of meadow")]
    [InlineData("area b 8 ground water\n", "map00101.txt:7: land, ground, mist, things, or a line")]
    [InlineData("land\nmm\nm\n", "map00101.txt:9: 2 signs wanted")]
    [InlineData("land\nmx\n", "map00101.txt:8: 'x' in column 2: . m s M S W D")]
    [InlineData("land\nmm\n\nmist\n.b\n", "map00101.txt:11: 'b' in column 2: the areas are called . a")]
    [InlineData("land\nmm\n\nmist\n.a\n\nthings\nt.\n..\n", "map00101.txt:14: things has 2 rows, not 1")]
    [InlineData("land\nmm\n", "map00101.txt:3: no tile belongs to a")]
    [InlineData("land\nmmm\nm.m\n\nmist\n..a\n..a\n\nthings\nh..\n...\n",
        "map00101.txt:16: column 1: 1600101 stands in the water at 1,1")]
    [InlineData("land\nmmm\nmmm\n\nmist\n..a\n..a\n\nthings\n.h.\n...\n",
        "map00101.txt:16: column 2: 1600101 lies in two areas")]
    [InlineData("land\nmmm\nmmm\n\nmist\n..a\n..a\n\nthings\nh..\nt..\n",
        "map00101.txt:17: column 1: 1001101 covers another thing at 0,1")]
    [InlineData("area k 10011010 mask\n\nland\nmmm\n\nmist\n.ak\n", "map00101.txt:7: the seal of k wants a place")]
    [InlineData("missions 1\n\nland\nma\n", "map00101.txt:10: 'a' in column 2")]
    [InlineData("missions 1\n\nland\nmm\n\nmist\n.a\n", "map00101.txt: there is no mission 1")]
    [InlineData("land\nmm\n\nmist\n.a\n\nsolution 1 4\n", "map00101.txt:13: the stars that it wins wanted")]
    [InlineData("land\nmm\n\nmist\n.a\n\nsolution 1\nmerge 5 x\n", "map00101.txt:14: no step of a solution")]
    [InlineData("land\nmm\n\nmist\n.a\n\nsolution 1\ntap t until\n", "map00101.txt:14: no step of a solution")]
    [InlineData("land\nm.m\n\nmist\n..a\n\nsolution 1\ncarry t to 1,0\n", "map00101.txt:14: there is no land at 1,0")]
    public void FaultsAreNamedWithTheirLine(string pictures, string fault)
    {
        var (report, _) = Compile(Head + pictures);
        // Other faults may appear beside the expected one.
        Assert.Contains(report.Errors, error => error.StartsWith($"content/data/map/{fault}"));
    }

    [Fact]
    public void SolutionsAreForTheTestPlayerAlone()
    {
        const string Map = Head + "land\nmm\n\nmist\n.a\n";
        const string Solutions = """

            solution 1 3   # by fives
            merge 5 t at 0,0
            carry 0,0 to 1,0
            tap t until 4 free
            leave t
            go on until star 2

            solution
            catch t at 0,0 3 times
            pull t to -4,0
            wait 10
            """;
        var (report, bytes) = Compile(Map + Solutions);
        Assert.Empty(report.Errors);
        // The same map without its solutions must give the same bytes, so nothing of them reaches
        // the game.
        Assert.Equal(Compile(Map).Bytes, bytes);
    }

    [Fact]
    public void ASealShowsFromTheStartThoughItsMistLiesAcrossTheWater()
    {
        // Water in column 2 parts k from the rest, yet its seal lies at 0,0 in the open area. That
        // makes k a neighbour of this area, listed after a's 7.
        var (_, bytes) = Compile(Head + "area k 10011010 mask at 0,0\n\nland\nmm.m\n\nmist\n.a.k\n");
        Assert.Contains("7,10011010", Encoding.UTF8.GetString(bytes!));
    }

    [Fact]
    public void TheCampMustHoldWhatTheTutorialAndTheStoreCountOn()
    {
        // The name map00006 brings in the rules for the camp. This strip has 254 but neither 253
        // nor 255, and b borders only on p.
        var (report, _) = Compile(Head + "area p 254 paid\narea b 2\n\nland\nmmmm\n\nmist\n.apb\n", "map00006");
        Assert.Collection(
            report.Errors,
            error => Assert.EndsWith("wants 8001101 at 7,27", error),
            error => Assert.EndsWith("wants the paid area 253", error),
            error => Assert.EndsWith("wants the paid area 255", error),
            error => Assert.EndsWith("b touches no area before it, so its lock never shows", error));
    }

    [Fact]
    public void TwoFoldersCannotHaveTheSameMap()
    {
        // The error falls on this second file, although only data/map is compiled.
        _content.With("data/regions/01-far/map00101.txt", $"{Head}\nland\nmm\n\nmist\n.a\n".Split('\n'));
        var (report, _) = Compile($"{Head}\nland\nmm\n\nmist\n.a\n");
        Assert.Equal(
            "content/data/regions/01-far/map00101.txt: another folder has a map of that name",
            Assert.Single(report.Errors));
    }

    /// <summary>
    /// Bytes is null when no bundle or no such entry came out, so a test should look at the report
    /// before it uses them.
    /// </summary>
    private (Report Report, byte[]? Bytes) Compile(string text, string name = "map00101")
    {
        _content.With($"data/map/{name}.txt", text.Split('\n'));
        var (report, bundle) = _content.Compile(new MapCompiler(), "data/map");
        return (report, bundle?.Find<RawData>($"{name}.ob")?.Bytes);
    }

    private static int[] Ints(BinaryReader input, int count) =>
        [.. Enumerable.Range(0, count).Select(_ => input.ReadInt32())];

    private static short[] Shorts(BinaryReader input, int count) =>
        [.. Enumerable.Range(0, count).Select(_ => input.ReadInt16())];

    /// <summary>
    /// Reads one tile, 13 bytes. The tuple is evaluated from left to right, so the order of the
    /// reads is the order in the file.
    /// </summary>
    private static (int Kind, int Sleep, int Blessing, int Area) Property(BinaryReader input)
    {
        Assert.Equal([255, 255, 255], input.ReadBytes(3));
        return (input.ReadByte(), input.ReadByte(), input.ReadInt32(), input.ReadInt32());
    }

    /// <summary>
    /// The neighbours are text with its length in bytes before it as a short. That length is read
    /// first, as the argument of ReadBytes.
    /// </summary>
    private static (int Value, string Neighbours, int X, int Y, int Kind) Area(BinaryReader input) =>
        (input.ReadInt32(), Encoding.UTF8.GetString(input.ReadBytes(input.ReadInt16())), input.ReadInt32(),
            input.ReadInt32(), input.ReadByte());
}
