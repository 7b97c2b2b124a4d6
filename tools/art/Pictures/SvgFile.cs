/*
 * Gets a picture's SVG text through a callback, looks it over and keeps the numbers its root
 * element carries. Read reports all that Check finds, not just the first fault. Only a text
 * without faults reaches the constructor, which therefore takes its numbers without testing them.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Tolvan.Content.Building;
using Tolvan.Engine;

namespace Tolvan.Content.Pictures;

/// <summary>A picture's source, checked for what the renderer would drop without a word.</summary>
internal sealed partial class SvgFile
{
    private SvgFile(string text, float[] viewBox, float[] slices)
    {
        Text = text;
        Size = new Vector2(viewBox[2], viewBox[3]);
        // SVG counts downwards, the anchor upwards: viewBox "-10 -30 20 40" gives 10,10, since the
        // lower edge lies 10 below the origin, while "0 0 20 40" gives the middle, 10,20.
        Anchor = viewBox[0] == 0 && viewBox[1] == 0 ? Size / 2 : new Vector2(-viewBox[0], viewBox[1] + viewBox[3]);
        Slices = new Slices(slices[0], slices[1], slices[2], slices[3]);
    }

    public string Text { get; }

    public Vector2 Size { get; }

    /// <summary>The point 0,0, from the lower left corner; the middle when the viewBox begins there.</summary>
    public Vector2 Anchor { get; }

    public Slices Slices { get; }

    /// <summary>Pixels per unit, if not those of its atlas: what is all blur needs few.</summary>
    public float? Scale { get; private init; }

    /// <summary>Null when something is wrong with it.</summary>
    /// <param name="read">Gives its text.</param>
    public static SvgFile? Read(SourceFile file, Func<string> read, Report report)
    {
        string text;
        XElement root;
        try
        {
            text = read();
            root = XDocument.Parse(text, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException fault)
        {
            report.Error(new Place(file.Shown, fault.LineNumber), fault.Message);
            return null;
        }
        catch (InvalidDataException fault)
        {
            report.Error(new Place(file.Shown, 1), fault.Message);
            return null;
        }
        var faults = Check(root).ToArray();
        foreach (var (element, message) in faults)
            report.Error(new Place(file.Shown, ((IXmlLineInfo)element).LineNumber), message);
        return faults.Length == 0
            ? new SvgFile(
                text, Numbers(root.Attribute("viewBox"))!, Numbers(root.Attribute("data-slice")) ?? new float[4])
            {
                Scale = Numbers(root.Attribute("data-scale"))?[0],
            }
            : null;
    }

    private static IEnumerable<(XElement Element, string Message)> Check(XElement root)
    {
        // A missing or unreadable attribute gives null, which doesn't fit the pattern either.
        if (Numbers(root.Attribute("viewBox")) is not [_, _, > 0, > 0])
            yield return (root, "viewBox=\"left top width height\" is missing");
        if (root.Attribute("data-slice") is { } slice && Numbers(slice) is not [_, _, _, _])
            yield return (root, "data-slice wants four margins: left top right bottom");
        if (root.Attribute("data-scale") is { } scale && Numbers(scale) is not [> 0 and <= 4])
            yield return (root, "data-scale wants the pixels per unit, 4 at most");
        // The root isn't among its descendants, so a reference to the root's own id counts as
        // broken.
        var ids = root.Descendants().Select(element => element.Attribute("id")?.Value).ToHashSet();
        foreach (var element in root.Descendants())
        {
            if (element.Attribute("transform") is { } transform && TightNumbers().IsMatch(transform.Value))
                yield return (
                    element, $"{transform.Value}: separate the numbers by a space, else the transform is ignored");
            foreach (var attribute in element.Attributes())
                if (ReferredId(attribute) is { } id && !ids.Contains(id))
                    yield return (element, $"nothing has the id {id}");
        }
    }

    /// <summary>
    /// Both "#leaf" and "url(#leaf)" give "leaf". An href without # is taken whole as an id, so one
    /// that points outside the picture is reported.
    /// </summary>
    private static string? ReferredId(XAttribute attribute) =>
        attribute.Name.LocalName == "href" ? attribute.Value.TrimStart('#')
        : attribute.Value.StartsWith("url(#") ? attribute.Value[5..^1]
        : null;

    /// <summary>
    /// Null for a missing or empty attribute, and when one part isn't a number. Commas and spaces
    /// separate alike, so "0,0 20 40" makes four.
    /// </summary>
    private static float[]? Numbers(XAttribute? attribute)
    {
        var parts = attribute?.Value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries) ?? [];
        var numbers = new float[parts.Length];
        for (var i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                return null;
        return parts.Length > 0 ? numbers : null;
    }

    /// <summary>
    /// Finds "10-5" by the minus right behind a digit, and "1.5.5" by its second point.
    /// </summary>
    [GeneratedRegex(@"[0-9]-|\.[0-9]+\.")]
    private static partial Regex TightNumbers();
}
