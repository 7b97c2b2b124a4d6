/*
 * Turns a picture's file into finished SVG text: values replace their {names}, shown pictures are
 * put in, and colours change last. Read and PutIn call each other through Find, so a shown picture
 * arrives with its own values, colours and pictures already worked in. The lists of other folders
 * and the id counter last as long as the instance.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Tolvan.Content.Pictures;

/// <summary>
/// The SVG text of pictures. One may show others by <c>&lt;image href="atlas/atlas/moss-ear" transform="…"/&gt;</c>:
/// they are put into it about their own origins. One with no name behind its folder is left out.
/// </summary>
internal sealed partial class PictureSource(string contentFolder, PictureList atlas)
{
    private readonly Dictionary<string, PictureList> _others = [];
    private int _count;

    /// <exception cref="InvalidDataException">It shows a picture that isn't there.</exception>
    public string Read(PictureEntry entry)
    {
        var text = File.ReadAllText(entry.File.Path);
        foreach (var (name, value) in entry.Values)
            text = text.Replace($"{{{name}}}", value);
        if (text.Contains("<image "))
            text = PutIn(XDocument.Parse(text).Root!);
        return entry.Colors?.Apply(text) ?? text;
    }

    private string PutIn(XElement root)
    {
        // The array is needed because the loop takes elements out of the tree it walks.
        foreach (var image in root.Descendants(root.Name.Namespace + "image").ToArray())
        {
            var path = image.Attribute("href")?.Value ?? "";
            if (path.EndsWith('/'))
            {
                // Values are filled in by now, so an empty one can leave a path like
                // "atlas/atlas/", which drops the image.
                image.Remove();
                continue;
            }

            var other = XDocument.Parse(Read(Find(path))).Root!;
            // Inner pictures are renamed first, so an id "leaf" two levels down may end as
            // "p2-p1-leaf". The counter only goes up, which keeps two copies of one picture apart.
            RenameIds(other, $"p{++_count}-");
            // Only the children of the other root move in: its viewBox stays behind, and the group
            // takes over the image's transform.
            image.ReplaceWith(new XElement(
                root.Name.Namespace + "g", image.Attributes().Where(attribute => attribute.Name != "href"),
                other.Nodes()));
        }

        return root.ToString(SaveOptions.DisableFormatting);
    }

    private PictureEntry Find(string path)
    {
        var slash = path.LastIndexOf('/');
        var folder = slash < 0 ? "" : path[..slash];
        if (!atlas.Lenders.Contains(folder))
            throw new InvalidDataException($"{path}: write `use {folder}` into {PictureList.FileName} first");
        if (!_others.TryGetValue(folder, out var list))
            _others.Add(folder, list = PictureList.Read(contentFolder, folder, new Report()));
        return list.Entries.FirstOrDefault(entry => entry.Name == path[(slash + 1)..])
            ?? throw new InvalidDataException($"there is no picture {path}");
    }

    private static void RenameIds(XElement root, string prefix)
    {
        // With the prefix "p3-", "#leaf" becomes "#p3-leaf" and "url(#leaf)" becomes
        // "url(#p3-leaf)".
        foreach (var attribute in root.DescendantsAndSelf().Attributes())
            if (attribute.Name.LocalName == "id")
                attribute.Value = prefix + attribute.Value;
            else if (attribute.Name.LocalName == "href" && attribute.Value.StartsWith('#'))
                attribute.Value = $"#{prefix}{attribute.Value[1..]}";
            else
                attribute.Value = Reference().Replace(attribute.Value, $"url(#{prefix}");
    }

    [GeneratedRegex(@"url\(#")]
    private static partial Regex Reference();
}
