namespace Tolvan.Content.Maps;

/// <summary>A world as it is before anybody plays in it.</summary>
/// <param name="rows">Where the rows of things are written, to speak of them.</param>
internal sealed class GameMap(int world, int width, Place[] rows)
{
    public int World => world;

    public int Width => width;

    public int Height => rows.Length;

    public IReadOnlyList<Place> Rows => rows;

    /// <summary>By x and y; y grows towards the viewer.</summary>
    public Tile[,] Tiles { get; } = new Tile[width, rows.Length];

    public List<int> Missions { get; } = [];

    public List<Drift> Drifts { get; } = [];

    /// <summary>In the order written; the one with value 0 is where the player begins.</summary>
    public List<Area> Areas { get; } = [];

    public List<Solution> Solutions { get; } = [];

    public IEnumerable<(int X, int Y)> Positions()
    {
        for (var x = 0; x < width; x++)
            for (var y = 0; y < Height; y++)
                yield return (x, y);
    }

    public bool Contains(int x, int y) => x >= 0 && y >= 0 && x < width && y < Height;
}

/// <summary>In the order of the kinds that the game knows; sand is of the meadow's.</summary>
internal enum Ground : byte
{
    Water,
    Meadow,
    Feather,
    Ember,
    Pool,
    Lampstone,
    Dusk,
    Sand,
}

internal enum Sleep : byte
{
    Awake,

    /// <summary>Wakes when enough blessing has reached it.</summary>
    Asleep,

    /// <summary>Blessing can't wake it, but a merge on it can, or a thing of kind 20 beside it.</summary>
    Deep,
}

/// <param name="Thing">The element that lies there, or 0.</param>
/// <param name="Area">Its mist; 0 for clear land.</param>
internal readonly record struct Tile(Ground Ground, Sleep Sleep, int Blessing, int Thing, int Area)
{
    public bool IsLand => Ground != Ground.Water;

    /// <summary>Producers of its kind give more here.</summary>
    public byte Kind => (byte)(Ground == Ground.Sand ? Ground.Meadow : Ground);
}

/// <summary>Something that floats by now and then.</summary>
/// <param name="Count">How many of it at a time, from and to.</param>
/// <param name="Every">Seconds between, from and to.</param>
internal sealed record Drift(
    int Thing, (int From, int To) Count, (int From, int To) Group, (float From, float To) Every);

internal enum AreaKind : byte
{
    Normal,

    /// <summary>Bought.</summary>
    Paid,

    /// <summary>Opens when the element with a tenth of the area's value is put on its anchor.</summary>
    Mask,
}

/// <summary>Land that opens as a whole.</summary>
/// <param name="Blessing">What each sleeping tile of it needs.</param>
/// <param name="Ground">Of its tiles for which the map says nothing else.</param>
/// <param name="Anchor">The tile that carries its lock; unset, the one nearest to its middle.</param>
/// <param name="IsHedge">What lies there can be seen.</param>
internal sealed record Area(
    char Sign, int Value, AreaKind Kind, int Blessing, Ground Ground, (int X, int Y)? Anchor, Place Place,
    bool IsHedge = false)
{
    public bool IsSealed => Kind == AreaKind.Mask;
}
