using System.Globalization;

namespace Tolvan.Content.Pictures;

/// <param name="Name">The sprite's name.</param>
/// <param name="File">Below the content folder.</param>
/// <param name="IsOwn">Drawn for this atlas, and not borrowed or a second name.</param>
internal sealed record PictureEntry(string Name, string File, bool IsOwn, Place Place);

/// <summary>
/// The pictures of an atlas: every SVG of its folder, and what the file `pictures.txt` adds, one line each:
/// `take atlas/element` for all pictures of another folder, `ui_main_icon1 = icon-coin` for another name,
/// `ui_main_icon1 = atlas/main/icon-coin` for one from elsewhere, `scale 1` for another sharpness.
/// </summary>
internal sealed class PictureList
{
    public const string FileName = "pictures.txt";

    /// <summary>Pixels per unit, for all atlases that don't say otherwise.</summary>
    private const float UsualScale = 1.5f;

    private readonly List<PictureEntry> _entries = [];

    public float Scale { get; private set; } = UsualScale;

    public IReadOnlyList<PictureEntry> Entries => _entries;

    /// <summary>Folders whose pictures it borrows.</summary>
    public SortedSet<string> Lenders { get; } = new(StringComparer.Ordinal);

    public static PictureList Read(string contentFolder, string atlas, Report report)
    {
        var list = new PictureList();
        list.Take(contentFolder, atlas, isOwn: true, default);
        var path = Path.Combine(contentFolder, atlas, FileName);
        if (!File.Exists(path))
            return list;
        var lines = File.ReadAllLines(path);
        for (var i = 0; i < lines.Length; i++)
        {
            var place = new Place($"content/{atlas}/{FileName}", i + 1);
            if (lines[i].Split('#')[0].Trim() is { Length: > 0 } line && list.ReadLine(contentFolder, atlas, line, place) is { } fault)
                report.Error(place, fault);
        }
        return list;
    }

    private string? ReadLine(string contentFolder, string atlas, string line, Place place)
    {
        switch (line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            case ["scale", var number] when float.TryParse(number, CultureInfo.InvariantCulture, out var scale) && scale is > 0 and <= 4:
                Scale = scale;
                return null;
            case ["take", var folder] when Directory.Exists(Path.Combine(contentFolder, folder)):
                Take(contentFolder, folder, isOwn: false, place);
                return null;
            case ["take", var folder]:
                return $"there is no folder content/{folder}";
            case [var name, "=", var picture]:
                return Add(contentFolder, name, picture.Contains('/') ? picture : $"{atlas}/{picture}", place);
            default:
                return "`take FOLDER`, `NAME = PICTURE` or `scale NUMBER` wanted";
        }
    }

    private void Take(string contentFolder, string folder, bool isOwn, Place place)
    {
        foreach (var file in Directory.GetFiles(Path.Combine(contentFolder, folder), "*.svg").Order(StringComparer.Ordinal))
            _entries.Add(new PictureEntry(Path.GetFileNameWithoutExtension(file), $"{folder}/{Path.GetFileName(file)}", isOwn, place));
        if (!isOwn)
            Lenders.Add(folder);
    }

    private string? Add(string contentFolder, string name, string picture, Place place)
    {
        if (!File.Exists(Path.Combine(contentFolder, $"{picture}.svg")))
            return $"there is no picture content/{picture}.svg";
        if (_entries.Exists(entry => entry.Name.Equals(name, StringComparison.OrdinalIgnoreCase)))
            return $"{name} is here already";
        _entries.Add(new PictureEntry(name, $"{picture}.svg", IsOwn: false, place));
        Lenders.Add(picture[..picture.LastIndexOf('/')]);
        return null;
    }
}
