using System.Reflection;

namespace Mirevo.Client.UI;

/// <summary>
/// Fills its fields by name: "img…" with an image, "txt…" with a text, "go…" with the node itself. Controls without a link are
/// searched for in all children.
/// </summary>
public abstract class UILinkAuto<T> : UILink where T : UILinkAuto<T>
{
    static readonly FieldInfo[] _fields = typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);

    /// <summary>If several objects have the same name, the last one wins.</summary>
    Dictionary<string, Node>? _dicTras;

    public override void Initialize()
    {
        base.Initialize();
        foreach (var field in _fields)
            if (Find(field.Name) is { } value && field.FieldType.IsInstanceOfType(value))
                field.SetValue(this, value);
    }

    object? Find(string name) => KindOf(name) switch
    {
        "img" => Get(name)?.Get<Image>() ?? Below(name)?.Get<Image>(),
        "txt" => Get(name) is { } linked ? linked.Get<TextGraphic>() ?? linked.Add<Text>() : Below(name)?.Get<TextGraphic>(),
        "go" => Get(name) ?? Below(name),
        _ => null,
    };

    static string? KindOf(string name)
    {
        var plain = name.StartsWith('_') ? name.AsSpan(1) : name;
        return plain.StartsWith("img") ? "img" : plain.StartsWith("txt") ? "txt" : plain.StartsWith("go") ? "go" : null;
    }

    Node? Below(string name)
    {
        if (_dicTras is null)
            Enter(Node, _dicTras = []);
        return _dicTras.GetValueOrDefault(name);
    }

    static void Enter(Node node, Dictionary<string, Node> known)
    {
        known[node.Name] = node;
        foreach (var child in node.Children)
            Enter(child, known);
    }
}
