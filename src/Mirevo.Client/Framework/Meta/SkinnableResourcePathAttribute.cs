namespace Mirevo.Client.Framework;

/// <summary>Marks a field with the path of a resource that skins can replace.</summary>
/// <param name="type">Kind of resource. Defaults to scene objects.</param>
public class SkinnableResourcePathAttribute(Type? type = null) : PropertyMarkAttribute
{
    public readonly Type Type = type ?? typeof(Node);
}
