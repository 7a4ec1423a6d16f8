namespace Mirevo.Client.Framework.Attr;

/// <summary>Marks a field that can have several enum values at once.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class EnumFlagAttribute(Type? enumType = null, bool isMask = true) : PropertyMarkAttribute
{
    public readonly Type? EnumType = enumType;
    public readonly bool IsMask = isMask;
}
