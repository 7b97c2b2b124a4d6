/*
 * Collects the font styles from a folder's text files, in file and line order. A line that
 * FontStyle.Read rejects is reported with its place and skipped, so one run shows the faults of
 * all lines.
 */
using Tolvan.Content.Building;

namespace Tolvan.Content.Fonts;

internal static class StyleBook
{
    public const string Folder = "font";

    public static List<FontStyle> Read(string contentFolder, Report report, string folder = Folder)
    {
        var styles = new List<FontStyle>();
        foreach (var line in SourceFile.All(contentFolder, folder, "*.txt").SelectMany(TextLine.Read))
            if (FontStyle.Read(line) is { } style)
                styles.Add(style);
            else
                report.Error(
                    line.Place, "name, alias, fill or top/bottom, outline or -, width and drop at size 100 wanted");
        return styles;
    }
}
