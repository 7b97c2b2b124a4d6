using Tolvan.Content.Lint.Rules;
using Tolvan.Content.Maps;

namespace Tolvan.Economy;

/// <summary>The camp's land as its map has it, without the areas that are sold.</summary>
internal sealed class Land
{
    private readonly ILookup<int, Tile> _areas;
    private readonly Queue<Tile> _waiting = [];
    private double _poured;

    /// <summary>The start is awake and its things are used up: the first steps have been taken.</summary>
    public Land(string contentFolder)
    {
        var map = MapSource.Read(contentFolder, World.Camp)
            ?? throw new InvalidDataException("The camp's map can't be read.");
        _areas = map.Tiles.Cast<Tile>().Where(tile => tile.Ground > 0).ToLookup(tile => tile.Area);
        GreenTiles = _areas[0].Count();
    }

    public int OpenAreas { get; private set; }

    public int GreenTiles { get; private set; }

    public double Needed { get; private set; }

    public bool HasMist => _areas.Contains(OpenAreas + 1);

    /// <returns>The number of its tiles.</returns>
    public int OpenNext()
    {
        var tiles = _areas[++OpenAreas].OrderBy(tile => (tile.Blessing, tile.Thing == 0)).ToList();
        tiles.ForEach(_waiting.Enqueue);
        Needed += tiles.Sum(tile => tile.Blessing);
        return tiles.Count;
    }

    /// <summary>Wakes tiles, oldest land first.</summary>
    public IEnumerable<Tile> Pour(double blessing)
    {
        _poured += blessing;
        while (_waiting.TryPeek(out var tile) && tile.Blessing <= _poured)
        {
            _waiting.Dequeue();
            _poured -= tile.Blessing;
            GreenTiles++;
            yield return tile;
        }
    }
}
