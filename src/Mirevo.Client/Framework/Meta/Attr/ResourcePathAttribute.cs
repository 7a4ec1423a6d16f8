namespace Mirevo.Client.Framework.Attr;

/// <summary>Path of a resource of this type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class ResourcePathAttribute(Type t) : PropertyMarkAttribute
{
    public readonly Type Type = t;
}
