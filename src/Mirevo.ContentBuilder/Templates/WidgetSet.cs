/*
 * Replaces each use of a widget in an element tree with a filled-in copy of the widget's content.
 * The constructor gathers the definitions by name; Expand copies one for each use, applies the set
 * children, puts the other children in the slot and expands the result again, so widgets can be
 * made of widgets. Definitions are only copied, so one set can serve many files. The tree that is
 * passed in is changed, and callers must go on with the element that is returned.
 */
using System.Text.RegularExpressions;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Shared widgets: elements with a capital letter that stand for a few plain ones. "{label}" in a widget becomes the value of
/// the attribute; attributes that the widget doesn't mention go to its outermost element; children go to its slot.
/// </summary>
sealed partial class WidgetSet
{
    const int Deepest = 20;

    readonly Dictionary<string, TemplateElement> _widgets = [];

    public WidgetSet(IEnumerable<SourceFile> files)
    {
        foreach (var widget in files.SelectMany(file => TemplateXml.Read(file).Children))
        {
            if (widget is not { Name: "widget", Children: [_] })
                throw widget.Fault("UI111", "a widget is <widget name=\"…\"> with one element in it");
            if (!_widgets.TryAdd(widget.Need("name"), widget))
                throw widget.Fault("UI111", $"there are two widgets with the name '{widget.Need("name")}'");
        }
    }

    public bool Has(string name) => _widgets.ContainsKey(name);

    public TemplateElement Expand(TemplateElement element, int depth = 0)
    {
        // The depth grows when a use is replaced, not when the walk goes down to children. A
        // widget that holds itself gets to 21 and ends in a fault instead of a stack overflow.
        if (depth > Deepest)
            throw element.Fault("UI112", $"the widget '{element.Name}' holds itself");
        if (!_widgets.TryGetValue(element.Name, out var widget))
        {
            // Each child is written back by index, because a use comes back as another element.
            for (var i = 0; i < element.Children.Count; i++)
                element.Children[i] = Expand(element.Children[i], depth);
            return element;
        }

        // Attributes of the definition are defaults: with size="20" there and size="30" on the
        // use, the value is 30.
        var values = widget.Attributes.Where(attribute => attribute.Key != "name").ToDictionary();
        foreach (var (key, value) in element.Attributes)
            values[key] = value;
        var mentioned = new HashSet<string>();
        // A parameter without a value becomes empty text, and an attribute that ends up empty is
        // dropped by Set.
        var result = widget.Children[0].Copy(element, text => Parameter().Replace(text, match =>
        {
            mentioned.Add(match.Groups[1].Value);
            return values.GetValueOrDefault(match.Groups[1].Value, "");
        }));
        // The copy must be finished first, since it fills mentioned. Defaults that no parameter
        // mentions land on the outermost element, too.
        foreach (var (key, value) in values)
            if (!mentioned.Contains(key))
                result.Set(key, value);
        // Changes come before the slot is filled, so they reach only elements of the widget and
        // not the children of the use. The array is needed because the loop removes from the list.
        foreach (var change in element.Children.Where(child => child.Name == "set").ToArray())
        {
            Change(result, change);
            element.Children.Remove(change);
        }
        // FillSlot also runs without children, so that the slot element itself goes away.
        if (!FillSlot(result, element.Children) && element.Children.Count > 0)
            throw element.Children[0].Fault("UI113", $"the widget '{element.Name}' has no slot for children");
        // Children from the use are part of the result by now, so widgets among them are expanded
        // here.
        return Expand(result, depth + 1);
    }

    /// <summary>What lies in a widget without slot use stays as it is written there.</summary>
    static bool FillSlot(TemplateElement element, List<TemplateElement> children)
    {
        var at = element.Children.FindIndex(child => child.Name == "slot");
        if (at >= 0)
        {
            element.Children.RemoveAt(at);
            element.Children.InsertRange(at, children);
            return true;
        }
        // Exists stops at the first branch that had a slot, so the children are put in only once.
        return element.Children.Exists(child => FillSlot(child, children));
    }

    /// <summary>"set" changes an element inside the widget, or drops it.</summary>
    static void Change(TemplateElement widget, TemplateElement change)
    {
        var id = change.Need("id");
        var (parent, found) = Find(null, widget, id) ?? throw change.Fault("UI114", $"the widget has no element with the id '{id}'");
        if (change.TakeFlag("drop"))
            (parent ?? throw change.Fault("UI114", "the outermost element can't be dropped")).Children.Remove(found);
        foreach (var (key, value) in change.Attributes)
            if (key is not ("id" or "drop"))
                found.Set(key, value);
    }

    /// <summary>
    /// An element is tried before its children, and the first whose id or name fits is taken. The
    /// parent is null for the outermost element, which is how Change knows that it can't be
    /// dropped.
    /// </summary>
    static (TemplateElement? Parent, TemplateElement Found)? Find(TemplateElement? parent, TemplateElement element, string id)
    {
        if (element.Attributes.GetValueOrDefault("id") == id || element.Attributes.GetValueOrDefault("name") == id)
            return (parent, element);
        foreach (var child in element.Children)
            if (Find(element, child, id) is { } found)
                return found;
        return null;
    }

    /// <summary>
    /// A parameter starts with a small letter, so {label} is replaced while {0} and {Label} stay as
    /// text.
    /// </summary>
    [GeneratedRegex(@"\{([a-z]\w*)\}")]
    private static partial Regex Parameter();
}
