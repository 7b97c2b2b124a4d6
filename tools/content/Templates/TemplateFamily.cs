using Tolvan.Engine;

namespace Tolvan.Content.Templates;

/// <summary>
/// Many templates from a tab-separated table: the first column names the template, the second the piece it is made
/// of, the others are attributes. A blank cell leaves its attribute to the piece.
/// </summary>
public static class TemplateFamily
{
    public static IEnumerable<TemplateNode> Read(string file)
    {
        string[]? head = null;
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            if (line.Length == 0 || line[0] == '#')
                continue;
            var cells = line.Split('\t');
            if (head is null)
            {
                head = cells;
                continue;
            }

            var source = new SourceLine(file, number);
            if (cells.Length < 2 || cells.Length > head.Length)
                throw new TemplateException(source, $"{head.Length} columns wanted, not {cells.Length}");
            var node = new TemplateNode(cells[1], source);
            node.Attributes.Add(new TemplateAttribute("name", cells[0]));
            for (var i = 2; i < cells.Length; i++)
                if (cells[i].Length > 0)
                    node.Attributes.Add(new TemplateAttribute(head[i], cells[i]));
            yield return node;
        }
    }
}
