/*
 * Turns the text of an XML template into a tree of TemplateNode. Read moves to the root element,
 * and ReadElement then calls itself for each nested element, all calls sharing one forward-only
 * reader. Each call must leave the reader on the last token of its own element, so that the
 * caller's next Read lands on a sibling or on the caller's own end tag. Malformed XML and stray
 * text both end as a TemplateException that carries file and line.
 */
using System.Xml;

namespace Tolvan.Engine;

public static class TemplateReader
{
    private static readonly XmlReaderSettings Settings = new()
    {
        IgnoreComments = true,
        IgnoreWhitespace = true,
        DtdProcessing = DtdProcessing.Prohibit,
    };

    /// <summary>Reads the one root element; its attributes and children as they stand.</summary>
    public static TemplateNode Read(string text, string file)
    {
        using var reader = XmlReader.Create(new StringReader(text), Settings);
        try
        {
            reader.MoveToContent();
            return ReadElement(reader, file);
        }
        catch (XmlException exception)
        {
            throw new TemplateException(new SourceLine(file, exception.LineNumber), exception.Message);
        }
    }

    private static TemplateNode ReadElement(XmlReader reader, string file)
    {
        var node = new TemplateNode(reader.Name, Line(reader, file));
        // Must be read before the attributes are visited, since it is false on an attribute: <a
        // b="1"/> would then wait for an end tag and swallow its siblings.
        var isEmpty = reader.IsEmptyElement;
        while (reader.MoveToNextAttribute())
            node.Attributes.Add(new TemplateAttribute(reader.Name, reader.Value));
        if (isEmpty)
            return node;
        while (reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType != XmlNodeType.Element)
                throw new TemplateException(
                    Line(reader, file),
                    $"only elements and attributes are allowed in <{node.Type}>, not \"{reader.Value.Trim()}\"");
            node.Children.Add(ReadElement(reader, file));
        }

        return node;
    }

    private static SourceLine Line(XmlReader reader, string file) => new(file, ((IXmlLineInfo)reader).LineNumber);
}
