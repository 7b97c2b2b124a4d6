/*
 * Reads a drawn map in two passes. Read(world) first sorts the lines: rows of pictures, blocks of
 * solutions, and single lines that ReadLine puts into the lists. Draw then compares the sizes of
 * the pictures and builds the tiles, which must wait because a picture may use areas and things
 * declared further down. Faults go to the report, and no map comes out while it has errors, so it
 * should be empty at the start. The lists are filled as the file is read, so an instance serves
 * for one reading.
 */
using System.Globalization;
using Tolvan.Content.Building;

namespace Tolvan.Content.Maps;

/// <summary>
/// A drawn map. Up to four pictures of it, each begun by its name and ended by a blank line, a sign per tile:
/// <code>
/// land      . water, m the area's ground, s sand; M and S asleep; W and D deep asleep
/// ground    the first letter of a tile's own ground; . for what the land says
/// mist      the sign of an area; . for clear land
/// things    the sign of a thing; . for none
/// </code>
/// And one line each for
/// <code>
/// missions 10001 20001 30001 0
/// area a 5 dry 3                       sign, value, blessing of a sleeping tile; also: paid, mask, hedge, at X,Y,
///                                      and ground feather: meadow without it
/// thing o 1001101
/// drift 1001101 count 1..1 group 1..2 every 300..420
/// </code>
/// A block that begins with <c>solution</c> is for the test player: see <see cref="SolutionReader"/>.
/// </summary>
internal sealed class MapSource(SourceFile file, Report report)
{
    /// <summary>Each far region keeps its maps and its rows of the tables in a folder of its own.</summary>
    public const string Regions = "data/regions";

    /// <summary>
    /// Water is left out, so that the value of a failed search, which is Water, can only mean "not
    /// found". ReadLand searches by the first letter, so no two names may begin alike.
    /// </summary>
    private static readonly Dictionary<string, Ground> Grounds = Enum.GetValues<Ground>()
        .Where(ground => ground != Ground.Water)
        .ToDictionary(ground => $"{ground}".ToLowerInvariant());

    /// <summary>
    /// The keys are also the headings that Read recognises. A heading that comes twice adds its
    /// rows to the same picture.
    /// </summary>
    private readonly Dictionary<string, List<(string Row, Place Place)>> _pictures = new()
    {
        ["land"] = [],
        ["ground"] = [],
        ["mist"] = [],
        ["things"] = [],
    };

    /// <summary>
    /// Each inner list is one block, with its solution line as the first row.
    /// </summary>
    private readonly List<List<(string Row, Place Place)>> _solutions = [];
    private readonly Dictionary<char, int> _things = [];
    private readonly List<int> _missions = [];
    private readonly List<Drift> _drifts = [];
    private readonly List<Area> _areas = [];

    /// <summary>All maps, those of the regions too.</summary>
    public static IEnumerable<SourceFile> Files(string contentFolder, string pattern = "*.txt") =>
        SourceFile.All(contentFolder, "data/map", pattern).Concat(SourceFile.All(contentFolder, Regions, pattern));

    /// <summary>
    /// The folder data/map goes before the regions. Where no file is found, the path in data/map is
    /// returned all the same, so the caller always has a file to name.
    /// </summary>
    public static SourceFile FileOf(string contentFolder, int world) =>
        Files(contentFolder, $"map{world:00000}.txt")
            .DefaultIfEmpty(SourceFile.In(contentFolder, $"data/map/map{world:00000}.txt"))
            .First();

    /// <summary>Null for a faulty map, whose faults its compiler tells.</summary>
    public static GameMap? Read(string contentFolder, int world) =>
        new MapSource(FileOf(contentFolder, world), new Report()).Read(world);

    public GameMap? Read(int world)
    {
        List<(string Row, Place Place)>? picture = null;
        var number = 0;
        foreach (var line in File.ReadLines(file.Path))
        {
            var place = new Place(file.Shown, ++number);
            // Within a block only blanks at the end are cut, as each character is a sign and its
            // column counts. A line with nothing but a comment is therefore empty between blocks,
            // but a row inside one.
            var text = picture is null ? TextLine.WithoutComment(line) : line.TrimEnd();
            if (text.Length == 0)
                picture = null;
            else if (picture is not null)
                picture.Add((text, place));
            else if (text.Split(' ')[0] == "solution")
                _solutions.Add(picture = [(text, place)]);
            else if (!_pictures.TryGetValue(text, out picture)
                && !ReadLine(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), place))
                report.Error(place, "land, ground, mist, things, or a line for missions, area, thing or drift wanted");
        }
        return report.HasErrors ? null : Draw(world);
    }

    private bool ReadLine(string[] words, Place place)
    {
        switch (words)
        {
            // Several such lines add up, and one without ids passes; MapCheck counts the sum.
            case ["missions", .. var ids] when ids.All(id => int.TryParse(id, out _)):
                _missions.AddRange(ids.Select(int.Parse));
                return true;
            case ["thing", [var sign], var id] when int.TryParse(id, out var thing):
                // A sign that already has a thing makes the line fail, and the first thing stays.
                return _things.TryAdd(sign, thing);
            case ["drift", var id, "count", var count, "group", var group, "every", var every]
                when int.TryParse(id, out var thing)
                && Range(count) is { } counts && Range(group) is { } groups && Range(every) is { } seconds:
                _drifts.Add(new Drift(thing, counts, groups, seconds));
                return true;
            case ["area", [var sign], var number, .. var options] when int.TryParse(number, out var value):
                var plain = new Area(sign, value, AreaKind.Normal, 0, Ground.Meadow, null, place);
                if (ReadArea(plain, options) is not { } area)
                    return false;
                // Signs or values that come twice are let through here and reported by MapCheck.
                _areas.Add(area);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Takes one option off the front and calls itself with the rest, so their order is free and a
    /// later one overrides an earlier: `paid mask` ends as a mask. `dry 3 at 4,5` sets the blessing
    /// to 3 and then the anchor to (4, 5). One unknown word or bad number gives null for the whole
    /// line.
    /// </summary>
    private static Area? ReadArea(Area area, string[] options) => options switch
    {
        [] => area,
        ["paid", .. var rest] => ReadArea(area with { Kind = AreaKind.Paid }, rest),
        ["mask", .. var rest] => ReadArea(area with { Kind = AreaKind.Mask }, rest),
        ["hedge", .. var rest] => ReadArea(area with { Kind = AreaKind.Mask, IsHedge = true }, rest),
        ["dry", var text, .. var rest] when int.TryParse(text, out var blessing) =>
            ReadArea(area with { Blessing = blessing }, rest),
        ["ground", var name, .. var rest] when Grounds.TryGetValue(name, out var ground) =>
            ReadArea(area with { Ground = ground }, rest),
        ["at", var text, .. var rest]
            when text.Split(',') is [var left, var top] && int.TryParse(left, out var x)
                && int.TryParse(top, out var y) =>
            ReadArea(area with { Anchor = (x, y) }, rest),
        _ => null,
    };

    /// <summary>
    /// 300..420 gives (300, 420) and 1..1 is allowed; a single number or a falling range gives
    /// null.
    /// </summary>
    private static (int, int)? Range(string text) =>
        text.Split("..") is [var from, var to]
        && int.TryParse(from, CultureInfo.InvariantCulture, out var low)
        && int.TryParse(to, CultureInfo.InvariantCulture, out var high)
        && low <= high
            ? (low, high)
            : null;

    private GameMap? Draw(int world)
    {
        var land = _pictures["land"];
        var width = land.Count == 0 ? 0 : land.Max(row => row.Row.Length);
        if (width == 0)
            report.Error(new Place(file.Shown, 0), "the picture of the land is missing");
        // A picture without rows may be left out. Any other must have exactly the size of the
        // land, because Sign reads rows and columns without testing them.
        foreach (var (name, rows) in _pictures)
            if (rows.Count > 0 && rows.Count != land.Count)
                report.Error(rows[0].Place, $"{name} has {rows.Count} rows, not {land.Count} as the land");
            else
                foreach (var (_, place) in rows.Where(row => row.Row.Length != width))
                    report.Error(place, $"{width} signs wanted, as in the longest row of the land");
        // This must come before the tiles are read, or a short row would be indexed past its end.
        if (report.HasErrors)
            return null;

        var map = new GameMap(
            world, width, [.. (_pictures["things"] is { Count: > 0 } things ? things : land).Select(row => row.Place)]);
        map.Missions.AddRange(_missions);
        map.Drifts.AddRange(_drifts);
        map.Areas.AddRange(_areas);
        // One reader serves all blocks. It adds its faults to the same report, which is looked at
        // again after the tiles are done.
        map.Solutions.AddRange(_solutions.Select(new SolutionReader(_things, report).Read).OfType<Solution>());
        foreach (var (x, y) in map.Positions())
            map.Tiles[x, y] = ReadTile(x, y);
        return report.HasErrors ? null : map;
    }

    private Tile ReadTile(int x, int y)
    {
        // If no area has the sign ., area is null and the tile falls back to meadow and area 0.
        var (area, thing) = (_areas.Find(area => area.Sign == '.'), 0);
        // Refuse gives null, so reading goes on with the fallbacks, and the faults of all tiles
        // are told in one run.
        if (Sign("mist", x, y) is var mist and not '.')
            area = _areas.Find(area => area.Sign == mist)
                ?? Refuse("mist", x, y, "the areas are called " + string.Join(' ', _areas.Select(area => area.Sign)));
        if (Sign("things", x, y) is var sign and not '.' && !_things.TryGetValue(sign, out thing))
            Refuse("things", x, y, "the things are called " + string.Join(' ', _things.Keys));
        var (ground, sleep) = ReadLand(x, y, area?.Ground ?? Ground.Meadow);
        // Only a tile that is Asleep gets its area's blessing; for the others it is 0.
        return new Tile(ground, sleep, sleep == Sleep.Asleep ? area?.Blessing ?? 0 : 0, thing, area?.Value ?? 0);
    }

    private (Ground, Sleep) ReadLand(int x, int y, Ground common)
    {
        var land = Sign("land", x, y);
        if (!".mMWsSD".Contains(land))
            Refuse("land", x, y, ". m s M S W D");
        // The signs m, M and W take the area's ground, while s, S and D are sand. An unknown sign
        // also ends up as sand, but its error keeps the map from being returned.
        var ground = land switch
        {
            '.' => Ground.Water,
            'm' or 'M' or 'W' => common,
            _ => Ground.Sand,
        };
        if (Sign("ground", x, y) is var sign and not '.')
        {
            // The sign f finds feather; x finds nothing and gives Water, which is refused below,
            // as is any ground drawn on water.
            ground = Grounds.FirstOrDefault(known => known.Key[0] == sign).Value;
            if (ground == Ground.Water || land == '.')
                Refuse("ground", x, y, "on land, the first letter of " + string.Join(' ', Grounds.Keys));
        }
        // Sleep depends on the land's sign alone: S with the ground p is a sleeping pool.
        return (ground, land switch
        {
            'M' or 'S' => Sleep.Asleep,
            'W' or 'D' => Sleep.Deep,
            _ => Sleep.Awake,
        });
    }

    /// <summary>
    /// A picture that was left out reads as . everywhere.
    /// </summary>
    private char Sign(string picture, int x, int y) => _pictures[picture] is { Count: > 0 } rows ? rows[y].Row[x] : '.';

    /// <summary>
    /// The result is always null; it has the type of an area so that the call can stand after ?? in
    /// ReadTile.
    /// </summary>
    private Area? Refuse(string picture, int x, int y, string known)
    {
        var (row, place) = _pictures[picture][y];
        report.Error(place, $"'{row[x]}' in column {x + 1}: {known}");
        return null;
    }
}
