namespace Mirevo.Client.Framework.Attr;

/// <summary>One of the classes that the type registry lists under a key.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class TypeSelectorAttribute(Type typeKey) : PropertyMarkAttribute
{
    public readonly Type TypeKey = typeKey;
}
