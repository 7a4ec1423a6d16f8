namespace Mirevo.Client.Framework;

/// <summary>A field that holds the path of a resource which skins may replace.</summary>
/// <param name="type">Kind of resource; a scene object when none is given.</param>
public class SkinnableResourcePathAttribute(Type? type = null) : PropertyMarkAttribute
{
    public readonly Type Type = type ?? typeof(Node);
}
