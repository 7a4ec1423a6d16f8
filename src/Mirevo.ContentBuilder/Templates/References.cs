using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>"@id" means the object, its rectangle or one of its components: whichever the field can hold.</summary>
static class References
{
    public static EngineObject? Pick(Node node, Type type)
        => type.IsInstanceOfType(node) ? node : typeof(Component).IsAssignableFrom(type) || type.IsInterface ? node.Get(type) : null;

    public static EngineObject Find(string text, Type type, Node self, LinkScope scope, TemplateElement place)
    {
        var node = text == "@self" ? self : scope.Find(text[1..]) ?? throw place.Fault("UI152", $"there is no id '{text[1..]}' here");
        return Pick(node, type) ?? throw place.Fault("UI153", $"'{text}' has no {type.Name}");
    }
}
