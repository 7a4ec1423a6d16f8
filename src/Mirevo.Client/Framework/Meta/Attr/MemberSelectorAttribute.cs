namespace Mirevo.Client.Framework.Attr;

/// <summary>A member of one of these classes.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class MemberSelectorAttribute(Type typeKey) : PropertyMarkAttribute
{
    public readonly Type TypeKey = typeKey;
}
