/*
 * Lists the names a content folder will offer, taken from its sources. In answers null for a
 * missing folder; otherwise Read picks a reader by the parts of the path and treats folders it
 * doesn't know as templates.
 */
using Tolvan.Content.Building;
using Tolvan.Content.Fonts;
using Tolvan.Content.Glims;
using Tolvan.Content.Maps;
using Tolvan.Content.Pictures;
using Tolvan.Content.Templates;
using Tolvan.Engine;

namespace Tolvan.Content.Lint;

/// <summary>What the folders will hold once they are built, without endings. Painted words are left out.</summary>
internal sealed class SourceNames(string contentFolder, Report report)
{
    private readonly GlimBook _glims = new(contentFolder, report);

    /// <summary>Null for a folder that isn't there.</summary>
    public IEnumerable<string>? In(string folder) =>
        Directory.Exists(Path.Combine(contentFolder, folder)) ? Read(folder) : null;

    /// <summary>
    /// The arms for map and cfg must stand before the general one for data, which would match them
    /// too. Faults in picture lists and styles go to a fresh Report and aren't passed on.
    /// </summary>
    private IEnumerable<string> Read(string folder) => folder.Split('/') switch
    {
        ["atlas", ..] => PictureList.Read(contentFolder, folder, new Report()).Entries.Select(entry => entry.Name),
        ["font"] => StyleBook.Read(contentFolder, new Report()).Select(style => style.Name),
        ["material"] => Files(folder, "*.txt").SelectMany(TextLine.Read).Select(line => line.Words[0]),
        ["data", "map"] => MapSource.Files(contentFolder).Select(file => file.Name),
        ["data", "cfg"] => Files(folder, "*.tsv").SelectMany(file => new[] { file.Name, file.Folder }),
        ["data" or "bank", ..] => Files(folder, "*").Select(file => file.Name),
        _ => Templates(folder),
    };

    private IEnumerable<SourceFile> Files(string folder, string pattern) =>
        SourceFile.All(contentFolder, folder, pattern);

    private string[] Templates(string folder)
    {
        // Select and SelectMany are lazy: the templates are read only when the array is filled,
        // inside the try, where a TemplateException can be caught.
        var single = Files(folder, "*.xml").Select(file => TemplateReader.Read(File.ReadAllText(file.Path), file.Shown));
        var families = Files(folder, "*.tsv").SelectMany(file => TemplateFamily.Read(file.Path, _glims));
        try
        {
            return [.. single.Concat(families).Select(template => template["name"] ?? "")];
        }
        catch (TemplateException fault)
        {
            // One faulty template costs the names of the whole folder, and this warning tells why
            // they are gone.
            report.Warning(new Place(fault.Place.File, fault.Place.Line), fault.Fault);
            return [];
        }
    }
}
