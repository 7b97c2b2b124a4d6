namespace Tolvan.Demo;

/// <summary>
/// A map drawn as text, a sign per tile. Two pictures, each begun by its name and ended by a blank line:
/// <code>
/// land      . water, m meadow, s sand; M and S asleep; f under fog
/// things    . for none, else the signs named before by lines such as: thing a sunbell-2
/// </code>
/// </summary>
public static class MapSketch
{
    public static DemoTile[,] Read(string text)
    {
        var blocks = text.ReplaceLineEndings("\n").Split("\n\n").Select(block => block.Split('\n', StringSplitOptions.RemoveEmptyEntries)).ToArray();
        var names = blocks.SelectMany(lines => lines).Select(line => line.Split(' ')).Where(words => words is ["thing", ..])
            .ToDictionary(words => words[1][0], words => words[2]);
        var land = Picture("land");
        var things = Picture("things");
        var tiles = new DemoTile[land[0].Length, land.Length];
        for (var y = 0; y < land.Length; y++)
            for (var x = 0; x < land[y].Length; x++)
                tiles[x, y] = Tile(land[y][x]) with { Thing = names.GetValueOrDefault(things[y][x]) };
        return tiles;

        string[] Picture(string name) => blocks.First(lines => lines[0] == name)[1..];
    }

    private static DemoTile Tile(char sign) => sign switch
    {
        'm' => new DemoTile("meadow"),
        's' => new DemoTile("sand"),
        'M' => new DemoTile("meadow", Sleep: 1),
        'S' => new DemoTile("sand", Sleep: 1),
        'f' => new DemoTile("meadow", Sleep: 1, HasFog: true),
        _ => default,
    };
}
