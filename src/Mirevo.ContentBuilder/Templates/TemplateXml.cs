/*
 * Parses a source file as XML and copies its elements and attributes, without the text between
 * them, into TemplateElements that know their lines.
 */
using System.Xml;
using System.Xml.Linq;

namespace Mirevo.ContentBuilder;

static class TemplateXml
{
    public static TemplateElement Read(SourceFile file)
    {
        try
        {
            return Convert(XDocument.Parse(file.Text, LoadOptions.SetLineInfo).Root!, file);
        }
        catch (XmlException exception)
        {
            throw file.Fault(exception.LineNumber, "UI101", exception.Message);
        }
    }

    static TemplateElement Convert(XElement source, SourceFile file)
    {
        var element = new TemplateElement(source.Name.LocalName, file, ((IXmlLineInfo)source).LineNumber);
        // Set leaves out empty values, so an attribute written as "" counts as missing.
        foreach (var attribute in source.Attributes())
            element.Set(attribute.Name.LocalName, attribute.Value);
        element.Children.AddRange(source.Elements().Select(child => Convert(child, file)));
        return element;
    }
}
