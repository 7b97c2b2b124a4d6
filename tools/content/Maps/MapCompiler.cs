/*
 * Packs the maps of all folders into one bundle. Compile reads the two tables once, tests each
 * file's name and world number, and lets Read parse and check the map; only a map without errors
 * goes to MapWriter. A faulty file leaves its errors in the job's report, and the loop goes on
 * with the next.
 */
using System.Globalization;
using Tolvan.Content.Building;
using Tolvan.Content.Glims;
using Tolvan.Content.Tables;
using Tolvan.Engine;

namespace Tolvan.Content.Maps;

/// <summary>`map00006.txt` is the map of world 6.</summary>
internal sealed class MapCompiler : ICompiler
{
    private const string Prefix = "map";

    public IEnumerable<string> OtherInputs(string contentFolder, string folder) =>
        ["data/cfg", MapSource.Regions, GlimBook.Folder];

    public void Compile(Job job)
    {
        var faults = new Report(); // The tables' own compiler tells them.
        var elements = TableSource.Read(job.ContentFolder, "world_element", faults);
        var missions = TableSource.Read(job.ContentFolder, "world_mission", faults);
        var worlds = new HashSet<int>();
        var bundle = job.AddBundle(job.Folder);
        // The number is formatted again and compared, so map6 parses as 6 but is refused, as only
        // map00006 matches.
        foreach (var file in MapSource.Files(job.ContentFolder))
            if (!int.TryParse(file.Name.Replace(Prefix, ""), CultureInfo.InvariantCulture, out var world)
                || file.Name != $"{Prefix}{world:00000}")
                job.Report.Error(new Place(file.Shown, 0), "a name like map00006.txt wanted");
            else if (!worlds.Add(world))
                job.Report.Error(new Place(file.Shown, 0), "another folder has a map of that name");
            else if (Read(file, world, elements, missions, job.Report) is { } map)
                bundle.Add(new RawData($"{file.Name}.ob", MapWriter.Write(map)));
    }

    private static GameMap? Read(SourceFile file, int world, Table? elements, Table? missions, Report report)
    {
        // Each map gets a report of its own, since HasErrors decides whether it is kept; with a
        // shared one, the first faulty map would drop all that follow.
        var faults = new Report();
        var map = new MapSource(file, faults).Read(world);
        if (map is not null && elements is not null && missions is not null)
            new MapCheck(map, elements, missions, new Place(file.Shown, 0), faults).Check();
        report.Add(faults);
        return faults.HasErrors ? null : map;
    }
}
