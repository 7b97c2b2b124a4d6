using System.Globalization;
using Tolvan.Content.Building;

namespace Tolvan.Content.Pictures;

/// <param name="Name">The sprite's name.</param>
/// <param name="File">Below the content folder.</param>
/// <param name="IsOwn">Drawn for this atlas, and not borrowed or a second name.</param>
internal sealed record PictureEntry(string Name, string File, bool IsOwn);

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
        list.Take(contentFolder, atlas, isOwn: true);
        var file = SourceFile.In(contentFolder, $"{atlas}/{FileName}");
        if (File.Exists(file.Path))
            foreach (var line in TextLine.Read(file))
                if (list.ReadLine(contentFolder, atlas, line) is { } fault)
                    report.Error(line.Place, fault);
        return list;
    }

    private string? ReadLine(string contentFolder, string atlas, TextLine line)
    {
        switch (line.Words)
        {
            case ["scale", var number] when float.TryParse(number, CultureInfo.InvariantCulture, out var scale) && scale is > 0 and <= 4:
                Scale = scale;
                return null;
            case ["take", var folder] when Directory.Exists(Path.Combine(contentFolder, folder)):
                Take(contentFolder, folder, isOwn: false);
                return null;
            case ["take", var folder]:
                return $"there is no folder content/{folder}";
            case [var name, "=", var picture]:
                return Add(contentFolder, name, picture.Contains('/') ? picture : $"{atlas}/{picture}");
            default:
                return "`take FOLDER`, `NAME = PICTURE` or `scale NUMBER` wanted";
        }
    }

    private void Take(string contentFolder, string folder, bool isOwn)
    {
        foreach (var file in Directory.GetFiles(Path.Combine(contentFolder, folder), "*.svg").Order(StringComparer.Ordinal))
            _entries.Add(new PictureEntry(Path.GetFileNameWithoutExtension(file), $"{folder}/{Path.GetFileName(file)}", isOwn));
        if (!isOwn)
            Lenders.Add(folder);
    }

    private string? Add(string contentFolder, string name, string picture)
    {
        if (!File.Exists(Path.Combine(contentFolder, $"{picture}.svg")))
            return $"there is no picture content/{picture}.svg";
        if (_entries.Exists(entry => entry.Name.Equals(name, StringComparison.OrdinalIgnoreCase)))
            return $"{name} is here already";
        _entries.Add(new PictureEntry(name, $"{picture}.svg", IsOwn: false));
        Lenders.Add(picture[..picture.LastIndexOf('/')]);
        return null;
    }
}
