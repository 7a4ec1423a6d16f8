using System.Text;
using Mirevo.Client.Battle;
using Mirevo.Client.UI;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Writes the first file of a window: everything that its class needs, one below the other. What is left is to arrange it.
/// </summary>
static class NewTemplate
{
    const string WindowBase = "UIMenu`1";

    /// <summary>What brings which control. Of several that a field can take, the first is written.</summary>
    static readonly (Type Type, string Element)[] _elements =
    [
        (typeof(RectNode), "<node id=\"{0}\" size=\"100,40\"/>"),
        (typeof(Button), "<BtnBlue id=\"{0}\" text=\"{0}\"/>"),
        (typeof(Image), "<img id=\"{0}\" size=\"64,64\"/>"),
        (typeof(RawImage), "<raw id=\"{0}\" size=\"300,200\"/>"),
        (typeof(Text), "<txt id=\"{0}\" style=\"body\" size=\"300,32\" text=\"{0}\"/>"),
        (typeof(SdfText), "<sdf id=\"{0}\" style=\"body\" size=\"300,32\" text=\"{0}\"/>"),
        (typeof(InputField), "<Input id=\"{0}\" hint=\"{0}\"/>"),
        (typeof(Toggle), "<Check id=\"{0}\" text=\"{0}\"/>"),
        (typeof(CustomToggle), "<Check id=\"{0}\" text=\"{0}\"/>"),
        (typeof(SwitchButton), "<Switch id=\"{0}\"/>"),
        (typeof(Slider), "<Slide id=\"{0}\"/>"),
        (typeof(DropDown), "<Drop id=\"{0}\"/>"),
        (typeof(UISelectionDropdown), "<Choices id=\"{0}\"/>"),
        (typeof(TabButtonGroup), "<TabBar id=\"{0}\"><Tab id=\"{0}1\" text=\"1\"/><Tab id=\"{0}2\" text=\"2\"/></TabBar>"),
        (typeof(UIAttachButton), "<PanelTab id=\"{0}\" text=\"{0}\"/>"),
        (typeof(UICommonMenu), "<Menu id=\"{0}\"/>"),
        (typeof(UICommonMeneHaveIcon), "<IconMenu id=\"{0}\"/>"),
        (typeof(UICommonMenu2), "<PlainMenu id=\"{0}\"/>"),
        (typeof(PagePoint), "<PageDots id=\"{0}\"/>"),
        (typeof(CarouselPoint), "<PageDots id=\"{0}\" class=\"CarouselPoint\"/>"),
        (typeof(ScrollText), "<RunningTitle id=\"{0}\"/>"),
        (typeof(ScrollMallText), "<GoodsName id=\"{0}\"/>"),
        (typeof(ScrollRoleText), "<PlayerName id=\"{0}\"/>"),
        (typeof(UIPowerWifiControl), "<DeviceStatus id=\"{0}\"/>"),
        (typeof(ScrollView), "<ListV id=\"{0}\" size=\"400,300\"/>"),
        (typeof(ScrollViewFiller), "<LongList id=\"{0}\" size=\"400,300\"/>"),
    ];

    public static string Write(Type window)
    {
        var isWindow = IsWindow(window);
        var text = new StringBuilder();
        text.AppendLine(isWindow ? $"<window class=\"{window.Name}\">" : $"<panel class=\"{window.Name}\" size=\"600,400\">");
        text.AppendLine("  <col at=\"c\" fit=\"wh\" gap=\"8\">");
        AddParts(text, [window], "    ");
        text.AppendLine("  </col>");
        text.AppendLine(isWindow ? "</window>" : "</panel>");
        return text.ToString().ReplaceLineEndings("\n");
    }

    /// <param name="owners">The class whose parts are written, below those that it is a part of.</param>
    static void AddParts(StringBuilder text, Type[] owners, string indent, string ownId = "")
    {
        foreach (var (name, type) in PartsOf(owners[^1]))
            if (name == ownId)
                text.Append(type == typeof(Node) ? "" : $"{indent}<c.{type.Name}/>\n"); // it finds itself
            else if (Array.Find(_elements, known => type.IsAssignableFrom(known.Type)).Element is { } element)
                text.AppendLine(indent + string.Format(element, name));
            else
                AddPanel(text, [.. owners, KindOf(type)], indent, name);
    }

    /// <summary>A part that is a class of its own, such as a row, has its parts in it.</summary>
    static void AddPanel(StringBuilder text, Type[] owners, string indent, string name)
    {
        var type = owners[^1];
        if (owners[..^1].Contains(type) || !PartsOf(type).Any())
        {
            text.AppendLine($"{indent}<node id=\"{name}\" size=\"300,200\"><c.{type.Name}/></node>");
            return;
        }
        text.AppendLine($"{indent}<panel id=\"{name}\" class=\"{type.Name}\" fit=\"wh\">");
        text.AppendLine($"{indent}  <c.ColumnLayout spacing=\"8\"/>");
        AddParts(text, owners, indent + "  ", name);
        text.AppendLine($"{indent}</panel>");
    }

    /// <summary>The controls that its fields need, and those that its code looks up.</summary>
    static IEnumerable<(string Name, Type Type)> PartsOf(Type owner) => AuthoredFields.Of(owner).ToArray()
        .Where(field => IsControl(field.FieldType) && !field.IsDefined(typeof(OptionalAttribute), false))
        .Select(field => (Name: field.Name.TrimStart('_'), Type: field.FieldType))
        .Concat(LinkScan.NamesIn(owner).Select(link => (link.Name, link.Type ?? typeof(Node))))
        .DistinctBy(part => part.Name.ToLowerInvariant());

    /// <summary>Others are pictures, sounds and the like, which the class names itself.</summary>
    static bool IsControl(Type type) => typeof(Node).IsAssignableFrom(type) || typeof(Component).IsAssignableFrom(type);

    /// <summary>A field may take any of several kinds of row, and a file needs one.</summary>
    static Type KindOf(Type type) =>
        type.IsAbstract ? Array.Find(type.Assembly.GetTypes(), other => other.IsSubclassOf(type) && !other.IsAbstract) ?? type : type;

    static bool IsWindow(Type? type) => type is not null && (type.Name == WindowBase || IsWindow(type.BaseType));
}
