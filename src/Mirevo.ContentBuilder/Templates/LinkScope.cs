using System.Collections;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>
/// A window, panel or row with the ids below it. Each id becomes a named link of the scope's link component and fills the field of
/// the same name in the scope's own class.
/// </summary>
sealed class LinkScope(TemplateElement element, Node root, LinkScope? above)
{
    readonly Dictionary<string, Node> _ids = [];

    public TemplateElement Element => element;
    public Node Root => root;

    public bool Has(string id) => _ids.ContainsKey(id);

    public void Add(string id, Node node, TemplateElement place)
    {
        if (!_ids.TryAdd(id, node))
            throw place.Fault("UI151", $"the id '{id}' is used twice in <{element.Name}> of line {element.Line}");
    }

    /// <summary>Ids of the scope itself come before those around it.</summary>
    public Node? Find(string id) => _ids.GetValueOrDefault(id) ?? above?.Find(id);

    public void Bind()
    {
        foreach (var component in root.Components)
        {
            if (LinkList(component) is { } links)
                Fill(component, links);
            foreach (var (id, node) in _ids)
                BindField(component, id, node);
        }
    }

    /// <summary>The field that holds an array of names with scene objects, which is how the game finds its controls.</summary>
    static System.Reflection.FieldInfo? LinkList(Component component)
        => FieldValues.FieldOf(component.GetType(), "links") is { FieldType: { IsArray: true } type } field
        && LinkParts(type.GetElementType()!).Target is not null ? field : null;

    static (System.Reflection.FieldInfo? Name, System.Reflection.FieldInfo? Target) LinkParts(Type link)
    {
        var (name, target) = ((System.Reflection.FieldInfo?)null, (System.Reflection.FieldInfo?)null);
        foreach (var field in AuthoredFields.Of(link))
            if (field.FieldType == typeof(string))
                name = field;
            else if (field.FieldType == typeof(Node))
                target = field;
        return (name, target);
    }

    void Fill(Component component, System.Reflection.FieldInfo field)
    {
        var type = field.FieldType.GetElementType()!;
        var (name, target) = LinkParts(type);
        IList links = Array.CreateInstance(type, _ids.Count);
        var at = 0;
        foreach (var (id, node) in _ids)
        {
            var link = Activator.CreateInstance(type)!;
            name?.SetValue(link, id);
            target!.SetValue(link, node);
            links[at++] = link;
        }
        field.SetValue(component, links);
    }

    /// <summary>Only empty fields: what the file sets by hand stays.</summary>
    void BindField(Component component, string id, Node node)
    {
        if (FieldValues.FieldOf(component.GetType(), id) is not { } field || !typeof(EngineObject).IsAssignableFrom(field.FieldType))
            return;
        if (field.GetValue(component) is null && References.Pick(node, field.FieldType) is { } target)
            field.SetValue(component, target);
    }
}
