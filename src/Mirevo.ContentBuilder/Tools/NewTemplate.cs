using System.Reflection;
using System.Xml.Linq;
using Mirevo.Client.Battle;
using Mirevo.Client.UI;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Writes the first file of a window: everything that its class needs, in columns that fit on the screen. What is left is to arrange it.
/// </summary>
static class NewTemplate
{
    const string WindowBase = "UIMenu`1", WayOut = "BtnClose";

    const int ColumnHeight = 560, Gap = 8, UsualHeight = 60;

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
        (typeof(UISelectionDropdown), "<Choices id=\"{0}\" size=\"300,200\"/>"),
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

    public static string Write(Type type)
    {
        var columns = Columns(Parts([type]));
        var body = columns.Count == 1 ? columns[0] : Element("<row gap=\"24\" align=\"t\"/>", columns);
        body.Add(new XAttribute("at", "c"), new XAttribute("fit", "wh"));
        var whole = IsWindow(type) ? InFrame(body, type) : Element($"<panel class=\"{type.Name}\" size=\"600,400\"/>", body);
        return whole.ToString().ReplaceLineEndings("\n").Replace(" />", "/>") + "\n";
    }

    static XElement InFrame(XElement body, Type window)
    {
        body.Add(new XAttribute("pad", "40,72,40,40"), new XAttribute("sprite", "ui_frame_dialog"), new XAttribute("hits", "on"));
        if (!PartsOf(window).Any(part => part.Name == WayOut))
            body.AddFirst(Element($"<CloseX id=\"{WayOut}\" free=\"on\" click=\"Close()\"/>"));
        body.AddFirst(Element($"<Ribbon free=\"on\" text=\"{window.Name}\"/>"));
        return Element($"<window class=\"{window.Name}\" popup=\"on\" sound=\"Sound/UI:popupopen\"><Dim/></window>", body);
    }

    static List<XElement> Columns(IEnumerable<XElement> parts)
    {
        var columns = new List<XElement>();
        var room = 0;
        foreach (var part in parts)
        {
            var height = HeightOf(part);
            if (columns.Count == 0 || height > room)
            {
                columns.Add(Element($"<col gap=\"{Gap}\"/>"));
                room = ColumnHeight;
            }
            columns[^1].Add(part);
            room -= height;
        }
        return columns.Count > 0 ? columns : [Element($"<col gap=\"{Gap}\"/>")];
    }

    static int HeightOf(XElement part) => part.Name == "panel" ? part.Elements().Sum(HeightOf)
        : Gap + (part.Attribute("size") is { } size ? int.Parse(size.Value.Split(',')[1]) : UsualHeight);

    /// <param name="owners">The class whose parts are written, below those that it is a part of.</param>
    static IEnumerable<XElement> Parts(Type[] owners, string ownId = "")
    {
        XElement? list = null;
        foreach (var (name, type) in PartsOf(owners[^1]))
        {
            if (name == ownId)
            {
                if (type != typeof(Node))
                    yield return Element($"<c.{type.Name}/>"); // it finds itself
                continue;
            }
            var known = Array.Find(_elements, known => type.IsAssignableFrom(known.Type)).Element;
            var part = known is null ? Panel([.. owners, KindOf(type)], name) : Element(string.Format(known, name));
            if (list is not null && part.Name == "panel")
                list.Add(AsPattern(part));
            else
                yield return part;
            list = type == typeof(ScrollView) || type == typeof(ScrollViewFiller) ? part : null;
        }
        foreach (var name in ClicksOf(owners[^1]))
            yield return Element($"<BtnGold id=\"Btn{name}\" text=\"{name}\" click=\"{name}()\"/>");
    }

    /// <summary>A row that is declared right after its list is what the list copies.</summary>
    static XElement AsPattern(XElement row)
    {
        row.Name = "item";
        row.SetAttributeValue("fit", null);
        row.SetAttributeValue("flex", "1,0");
        return row;
    }

    /// <summary>A part that is a class of its own, such as a row, has its parts in it.</summary>
    static XElement Panel(Type[] owners, string name)
    {
        var type = owners[^1];
        return owners[..^1].Contains(type) || !PartsOf(type).Any()
            ? Element($"<node id=\"{name}\" size=\"300,200\"><c.{type.Name}/></node>")
            : Element($"<panel id=\"{name}\" class=\"{type.Name}\" fit=\"wh\"><c.ColumnLayout spacing=\"{Gap}\"/></panel>", Parts(owners, name));
    }

    static XElement Element(string text, params object[] children)
    {
        var element = XElement.Parse(text);
        element.Add(children);
        return element;
    }

    /// <summary>The controls that its fields need, and those that its code looks up.</summary>
    static IEnumerable<(string Name, Type Type)> PartsOf(Type owner) => AuthoredFields.Of(owner).ToArray()
        .Where(field => IsControl(field.FieldType) && !field.IsDefined(typeof(OptionalAttribute), false))
        .Select(field => (Name: field.Name.TrimStart('_'), Type: field.FieldType))
        .Concat(LinkScan.NamesIn(owner).Select(link => (link.Name, link.Type ?? typeof(Node))))
        .DistinctBy(part => part.Name.ToLowerInvariant());

    /// <summary>What a button can call, and none of the others does by its name.</summary>
    static IEnumerable<string> ClicksOf(Type owner) => owner
        .GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
        .Where(method => method is { IsVirtual: false, IsSpecialName: false } && method.ReturnType == typeof(void)
            && method.GetParameters().Length == 0)
        .Select(method => method.Name).Where(name => PartsOf(owner).All(part => part.Name != "Btn" + name));

    /// <summary>Others are pictures, sounds and the like, which the class names itself.</summary>
    static bool IsControl(Type type) => typeof(Node).IsAssignableFrom(type) || typeof(Component).IsAssignableFrom(type);

    /// <summary>A field may take any of several kinds of row, and a file needs one.</summary>
    static Type KindOf(Type type) =>
        type.IsAbstract ? Array.Find(type.Assembly.GetTypes(), other => other.IsSubclassOf(type) && !other.IsAbstract) ?? type : type;

    static bool IsWindow(Type? type) => type is not null && (type.Name == WindowBase || IsWindow(type.BaseType));
}
