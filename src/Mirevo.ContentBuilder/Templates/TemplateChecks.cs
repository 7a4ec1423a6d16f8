using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>What can be built and yet is a mistake, or most likely one.</summary>
sealed class TemplateChecks(TemplateParts parts)
{
    const int MostNodes = 200;

    /// <summary>Letters may stand a little over the edge of their rectangle.</summary>
    const float Tolerance = 2;

    public void Check(TemplateElement source, IReadOnlyList<LinkScope> scopes, IEnumerable<(Node Node, TemplateElement Element)> made,
        IEnumerable<(TextGraphic Text, string Key, TemplateElement Element)> keyed)
    {
        CheckLinks(scopes);
        foreach (var (node, element) in made)
            CheckReferences(node, element);
        foreach (var (text, key, element) in keyed)
            CheckRoom(text, key, element);
        var nodes = Count(scopes[0].Root);
        if (nodes > MostNodes)
            parts.Faults.Warn(source.Fault("UI203", $"{nodes} objects take long to open: divide the window, or let rows be copied"));
    }

    /// <summary>Names that the code of a class looks up should be somewhere in its file, though it may do without some.</summary>
    void CheckLinks(IReadOnlyList<LinkScope> scopes)
    {
        foreach (var scope in scopes)
            foreach (var component in scope.Root.Components)
                if (component.GetType().Assembly != typeof(Component).Assembly)
                    foreach (var (name, _) in LinkScan.NamesIn(component.GetType()))
                        if (!scopes.Any(other => other.Has(name)))
                            parts.Faults.Warn(scope.Element.Fault("UI201",
                                $"{component.GetType().Name} looks up '{name}', and nothing here has that id"));
    }

    /// <summary>Code counts on the controls that its class names.</summary>
    void CheckReferences(Node node, TemplateElement element)
    {
        foreach (var component in node.Components)
            foreach (var field in AuthoredFields.Of(component.GetType()))
                if (typeof(EngineObject).IsAssignableFrom(field.FieldType) && !field.IsDefined(typeof(OptionalAttribute), false)
                    && field.GetValue(component) is null)
                    parts.Faults.AddMissing(element.Fault("UI154",
                        $"{component.GetType().Name} needs its {field.Name}: give a {field.FieldType.Name} that id, or mark the field [Optional]"));
    }

    /// <summary>Texts of all languages must fit where the English one stands.</summary>
    void CheckRoom(TextGraphic text, string key, TemplateElement element)
    {
        if (text.BestFit || text.Get<SizeFitter>() is not null || text.Node.Parent?.Get<LayoutGroup>() is not null)
            return;
        var room = text.RectNode.Size;
        foreach (var (language, table) in parts.Texts)
        {
            var size = text.Measure(table.Find(key)?.Replace("\\n", "\n") ?? "", text.Wrap ? room.X : float.PositiveInfinity);
            if (size.X > room.X + Tolerance || size.Y > room.Y + text.FontSize / 2)
                parts.Faults.Warn(element.Fault("UI202",
                    $"'{key}' needs {size.X:0} x {size.Y:0} in {language} and has {room.X:0} x {room.Y:0}: give it room, wrap=\"on\" or shrink=\"16\""));
        }
    }

    static int Count(Node node) => 1 + node.Children.Sum(Count);
}
