namespace Mirevo.Client.Framework.Attr;

/// <summary>Several values of an enumeration at once.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class EnumFlagAttribute(Type? enumType = null, bool isMask = true) : PropertyMarkAttribute
{
    public readonly Type? EnumType = enumType;
    public readonly bool IsMask = isMask;
}
