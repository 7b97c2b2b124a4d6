using System.Globalization;
using System.Numerics;
using Tolvan.Content.Building;
using Tolvan.Content.Glims;
using Tolvan.Engine;

namespace Tolvan.Content.Pictures;

/// <param name="Name">The sprite's name.</param>
/// <param name="IsOwn">Drawn for this atlas, and not borrowed or a second name.</param>
/// <param name="Colors">Other ramps than it is drawn in.</param>
internal sealed record PictureEntry(string Name, SourceFile File, bool IsOwn, Recolor? Colors = null)
{
    /// <summary>What stands in its text for names in braces.</summary>
    public IReadOnlyList<(string Name, string Value)> Values { get; init; } = [];

    /// <summary>The atlas on whose pages it lies, if that is another.</summary>
    public string? TakenFrom { get; init; }

    /// <summary>Entries with the same look share one picture.</summary>
    public string Look => $"{File.Shown} {Colors?.Name} {string.Join(' ', Values)}";
}

/// <summary>
/// The pictures of an atlas: every SVG below its folder, and what the file `pictures.txt` adds, one line each:
/// `take atlas/element` for all pictures of another atlas as they lie there, `ui_main_icon1 = icon-coin` for another
/// name, `ui_main_icon1 = atlas/main/icon-coin` for one from elsewhere, `scale 1` for another sharpness,
/// `moss-body = glim-body violet:leaf` for one in other colours, `family moss = glim violet:leaf` for all of a kind,
/// `use atlas/atlas` for pictures that show those of another folder, `exact` for pages that aren't packed into blocks,
/// `width 2048` for smaller ones. A table (TSV) makes many pictures of one drawing: its first column is the name, its
/// second the drawing in the folder `models`, the others fill in `{names}`.
/// </summary>
internal sealed class PictureList(string contentFolder, string atlas, Report report)
{
    public const string FileName = "pictures.txt";

    /// <summary>Pixels per unit, for all atlases that don't say otherwise.</summary>
    private const float UsualScale = 1.5f;

    private readonly GlimBook _glims = new(contentFolder, report);
    private readonly Dictionary<string, PictureList> _drawings = [];
    private readonly List<PictureEntry> _entries = [];
    private Ramps _ramps = new();

    public float Scale { get; private set; } = UsualScale;

    public PageFormat Format { get; private set; } = PageFormat.Blocks;

    public int PageWidth { get; private set; } = Page.MostWidth;

    public IReadOnlyList<PictureEntry> Entries => _entries;

    /// <summary>Folders whose pictures it borrows, and what else it is made of.</summary>
    public SortedSet<string> Lenders { get; } = new(StringComparer.Ordinal);

    public static PictureList Read(string contentFolder, string atlas, Report report)
    {
        var list = ReadDrawings(contentFolder, atlas, report);
        var file = SourceFile.In(contentFolder, $"{atlas}/{FileName}");
        if (!File.Exists(file.Path))
            return list;
        list._ramps = Ramps.Read(contentFolder, report);
        foreach (var line in TextLine.Read(file))
            foreach (var one in list.Unfold(line))
                if (list.ReadLine(one) is { } fault)
                    report.Error(line.Place, fault);
        return list;
    }

    /// <summary>What is drawn for the atlas, without its list.</summary>
    private static PictureList ReadDrawings(string contentFolder, string atlas, Report report)
    {
        var list = new PictureList(contentFolder, atlas, report);
        list._entries.AddRange(
            Drawings.In(contentFolder, atlas, report).Select(file => new PictureEntry(file.Name, file, IsOwn: true)));
        foreach (var table in SourceFile.All(contentFolder, atlas, "*.tsv")
                .OrderBy(static table => table.Name, StringComparer.Ordinal))
            list.AddTable(table);
        return list;
    }

    private IEnumerable<TextLine> Unfold(TextLine line)
    {
        try
        {
            string[] lines = [.. _glims.Unfold(line.Text)];
            if (lines is not [var only] || only != line.Text)
                Lenders.Add(GlimBook.Folder);
            return lines.Select(text => line with { Text = text });
        }
        catch (FormatException fault)
        {
            report.Error(line.Place, fault.Message);
            return [];
        }
    }

    private string? ReadLine(TextLine line)
    {
        switch (line.Words)
        {
            case ["scale", var number] when float.TryParse(number, CultureInfo.InvariantCulture, out var scale)
                && scale is > 0 and <= 4:
                Scale = scale;
                return null;
            case ["width", var pixels] when int.TryParse(pixels, out var width)
                && width is >= 1024 and <= Page.MostWidth:
                PageWidth = width;
                return null;
            case ["exact"]:
                Format = PageFormat.Exact;
                return null;
            case ["use", var folder] when Directory.Exists(Path.Combine(contentFolder, folder)):
                Lenders.Add(folder);
                return null;
            case ["take", var folder] when Directory.Exists(Path.Combine(contentFolder, folder)):
                return Take(folder);
            case ["take" or "use", var folder]:
                return $"there is no folder content/{folder}";
            case ["family", var name, "=", var model, .. var colors] when colors.Length > 0:
                return FindColors(colors, out var all) ?? AddFamily(name, model, all);
            case [var name, "=", var picture, .. var colors]:
                return FindColors(colors, out var own)
                    ?? Add(name, picture.Contains('/') ? picture : $"{atlas}/{picture}", own);
            default:
                return "`take FOLDER`, `use FOLDER`, `NAME = PICTURE`, "
                    + "`family NAME = MODEL OLD:NEW`, `scale NUMBER`, `width PIXELS` or `exact` wanted";
        }
    }

    /// <summary>All that another atlas has of its own, its coloured ones too.</summary>
    private string? Take(string folder)
    {
        Lenders.Add(folder);
        PictureEntry[] taken =
        [
            .. Read(contentFolder, folder, new Report())._entries
                .Where(static entry => entry.TakenFrom is null)
                .Select(entry => entry with { IsOwn = false, TakenFrom = folder }),
        ];
        var twin = Array.Find(taken, entry => Has(entry.Name));
        _entries.AddRange(taken);
        return twin is null ? null : $"{twin.Name} is here already";
    }

    private bool Has(string name) =>
        _entries.Exists(entry => entry.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    private void AddTable(SourceFile table)
    {
        var models = Drawings.In(contentFolder, $"{atlas}/{Drawings.Models}", report)
            .ToDictionary(static file => file.Name);
        string[]? head = null;
        foreach (var line in TextLine.Read(table).SelectMany(Unfold))
        {
            var cells = line.Text.Split('\t', StringSplitOptions.TrimEntries);
            if (head is null)
            {
                head = cells;
                continue;
            }

            if (!models.TryGetValue(cells.ElementAtOrDefault(1) ?? "", out var file))
                report.Error(line.Place, $"a name and a drawing of content/{atlas}/{Drawings.Models} wanted");
            else if (!_entries.Exists(entry => entry.Name == cells[0]))
                _entries.Add(new PictureEntry(cells[0], file, IsOwn: true)
                {
                    Values = [.. head.Skip(2).Select((name, i) => (name, cells.ElementAtOrDefault(i + 2) ?? ""))],
                });
        }
    }

    private string? Add(string name, string picture, Recolor? colors)
    {
        if (Find(picture) is not { } source)
            return $"there is no picture {picture}";
        if (Has(name))
            return $"{name} is here already";
        _entries.Add(source with { Name = name, IsOwn = colors is not null, Colors = colors });
        Lenders.Add(picture[..picture.LastIndexOf('/')]);
        return null;
    }

    /// <summary>A drawing, or what a table of its folder makes.</summary>
    private PictureEntry? Find(string picture)
    {
        var slash = picture.LastIndexOf('/');
        var folder = picture[..slash];
        if (!_drawings.TryGetValue(folder, out var list))
            _drawings.Add(folder, list = ReadDrawings(contentFolder, folder, new Report()));
        return list._entries.Find(entry => entry.Name == picture[(slash + 1)..]);
    }

    /// <summary>What is drawn or coloured for the family itself stays as it is.</summary>
    private string? AddFamily(string name, string model, Recolor? colors)
    {
        foreach (var entry in _entries.FindAll(
            entry => entry.IsOwn && entry.Colors is null && entry.Name.StartsWith($"{model}-")))
        {
            var copy = name + entry.Name[model.Length..];
            if (!_entries.Exists(other => other.Name == copy))
                _entries.Add(entry with { Name = copy, Colors = colors });
        }

        return null;
    }

    private string? FindColors(string[] words, out Recolor? colors)
    {
        colors = null;
        var ramps = new List<(Vector3[], Vector3[])>();
        foreach (var word in words)
            if (word.Split(':') is [var from, var to] && _ramps.Find(from) is { } old && _ramps.Find(to) is { } fresh)
                ramps.Add((old, fresh));
            else
                return $"{word}: two ramps such as violet:leaf wanted; there are {string.Join(", ", _ramps.Names)}";
        if (ramps.Exists(ramp => ramp.Item1 != ramp.Item2))
            colors = new Recolor(string.Join(' ', words), [.. ramps]);
        return null;
    }
}
