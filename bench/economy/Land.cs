namespace Tolvan.Economy;

/// <summary>The camp's land: a start and 36 areas under mist, each wider and drier than the one before.</summary>
// LATER camp map: take the areas, their dry tiles and their finds from it
internal sealed class Land
{
    private const int LastArea = 36;
    private const int StartTiles = 36;
    private readonly Queue<(double Need, int Find)> _dry = [];
    private double _poured;

    public int OpenAreas { get; private set; }

    public int GreenTiles { get; private set; } = StartTiles;

    public double Needed { get; private set; }

    public bool HasMist => OpenAreas < LastArea;

    public int OpenNext()
    {
        var area = ++OpenAreas;
        var tiles = 11 + area / 4;
        var finds = Finds(area).ToArray();
        for (var tile = 0; tile < tiles; tile++)
            _dry.Enqueue((Math.Ceiling(Math.Pow(1.28, area)), tile < finds.Length ? finds[tile] : 0));
        Needed += tiles * Math.Ceiling(Math.Pow(1.28, area));
        return tiles;
    }

    /// <summary>Wakes dry tiles, oldest land first, and hands over what lay on them.</summary>
    public IEnumerable<int> Pour(double blessing)
    {
        _poured += blessing;
        while (_dry.TryPeek(out var tile) && tile.Need <= _poured)
        {
            _dry.Dequeue();
            _poured -= tile.Need;
            GreenTiles++;
            yield return tile.Find;
        }
    }

    /// <summary>Three eggs, three seeds and one surprise.</summary>
    private static IEnumerable<int> Finds(int area)
    {
        var families = 3 + new[] { 6, 10, 15, 20, 26 }.Count(from => area >= from);
        var egg = 7001000 + 100 * (area < 6 ? 1 + area % 3 : families - area % 2);
        var nest = 3100201 + new[] { 8, 12, 16, 20, 28 }.Count(from => area >= from);
        var isLate = area > 15 ? 1 : 0;
        if (area == 6)
            yield return 2100101;
        yield return area % 8 == 0 ? 3100401 + isLate
            : area % 5 == 0 ? 3100301
            : area % 4 == 0 ? nest
            : area % 3 == 0 ? 3100101 + isLate
            : 3100501 + isLate;
        for (var i = 0; i < 3; i++)
        {
            yield return egg;
            yield return 1001101;
        }
    }
}
