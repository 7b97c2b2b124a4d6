using Tolvan.Content.Glims;
using Tolvan.Engine;

namespace Tolvan.Content.Templates;

/// <summary>
/// Many templates from a tab-separated table: the first column names the template, the second the piece it is made
/// of, the others are attributes. A blank cell leaves its attribute to the piece.
/// </summary>
internal static class TemplateFamily
{
    public static IEnumerable<TemplateNode> Read(string file, GlimBook glims)
    {
        string[]? head = null;
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            if (line.Length == 0 || line[0] == '#')
                continue;
            if (head is null)
                head = line.Split('\t');
            else
                foreach (var row in glims.Unfold(line))
                    yield return ReadRow(head, row.Split('\t'), new SourceLine(file, number));
        }
    }

    private static TemplateNode ReadRow(string[] head, string[] cells, SourceLine source)
    {
        if (cells.Length < 2 || cells.Length > head.Length)
            throw new TemplateException(source, $"{head.Length} columns wanted, not {cells.Length}");
        var node = new TemplateNode(cells[1], source);
        node.Attributes.Add(new TemplateAttribute("name", cells[0]));
        for (var i = 2; i < cells.Length; i++)
            if (!string.IsNullOrWhiteSpace(cells[i]))
                node.Attributes.Add(new TemplateAttribute(head[i], cells[i].Trim()));
        return node;
    }
}
