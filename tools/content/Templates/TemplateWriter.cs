/*
 * Turns a node and all below it into XML text without a declaration, attributes and children in
 * their given order.
 */
using System.Text;
using System.Xml;
using Tolvan.Engine;

namespace Tolvan.Content.Templates;

internal static class TemplateWriter
{
    public static string Write(TemplateNode node)
    {
        var text = new StringBuilder();
        // The block must end before text is read: XmlWriter buffers, and disposing it flushes the
        // rest.
        using (var writer = XmlWriter.Create(text, new XmlWriterSettings { OmitXmlDeclaration = true }))
            Write(writer, node);
        return text.ToString();
    }

    private static void Write(XmlWriter writer, TemplateNode node)
    {
        writer.WriteStartElement(node.Type);
        foreach (var (name, value) in node.Attributes)
            writer.WriteAttributeString(name, value);
        foreach (var child in node.Children)
            Write(writer, child);
        writer.WriteEndElement();
    }
}
