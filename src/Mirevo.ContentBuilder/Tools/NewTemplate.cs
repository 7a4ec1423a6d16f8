using System.Text;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Writes the first file of a window: everything that its class needs, one below the other. What is left is to arrange it.
/// </summary>
static class NewTemplate
{
    const string WindowBase = "UIMenu`1";

    static readonly (Type Type, string Element)[] _elements =
    [
        (typeof(Button), "<btn id=\"{0}\" sprite=\"ui_btn_blue\" size=\"220,72\"/>"),
        (typeof(TextGraphic), "<txt id=\"{0}\" style=\"body\" size=\"300,32\"/>"),
        (typeof(Image), "<img id=\"{0}\" size=\"64,64\"/>"),
        (typeof(RawImage), "<raw id=\"{0}\" size=\"300,200\"/>"),
        (typeof(ScrollView), "<ListV id=\"{0}\" size=\"400,300\"/>"),
        (typeof(Node), "<node id=\"{0}\" size=\"100,40\"/>"),
    ];

    public static string Write(Type window)
    {
        var parts = AuthoredFields.Of(window).ToArray()
            .Where(field => typeof(EngineObject).IsAssignableFrom(field.FieldType) && !field.IsDefined(typeof(OptionalAttribute), false))
            .Select(field => (Name: field.Name.TrimStart('_'), Type: (Type?)field.FieldType))
            .Concat(LinkScan.NamesIn(window)).DistinctBy(part => part.Name.ToLowerInvariant());

        var isWindow = IsWindow(window);
        var text = new StringBuilder();
        text.AppendLine(isWindow ? $"<window class=\"{window.Name}\">" : $"<panel class=\"{window.Name}\" size=\"600,400\">");
        text.AppendLine("  <col at=\"c\" fit=\"wh\" gap=\"8\">");
        foreach (var (name, type) in parts)
            text.AppendLine("    " + ElementFor(name, type ?? typeof(Node)));
        text.AppendLine("  </col>");
        text.AppendLine(isWindow ? "</window>" : "</panel>");
        return text.ToString().ReplaceLineEndings("\n");
    }

    static string ElementFor(string name, Type type)
    {
        foreach (var (known, element) in _elements)
            if (known.IsAssignableFrom(type))
                return string.Format(element, name);
        return $"<node id=\"{name}\" size=\"100,40\"><c.{type.Name}/></node>";
    }

    static bool IsWindow(Type? type) => type is not null && (type.Name == WindowBase || IsWindow(type.BaseType));
}
