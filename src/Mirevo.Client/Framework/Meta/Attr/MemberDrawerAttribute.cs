namespace Mirevo.Client.Framework.Attr;

/// <summary>Shows a member of the field's value as another type.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public class MemberDrawerAttribute(string memberName, Type showType, string displayName = "", string tooltips = "") : Attribute
{
    public readonly string MemberName = memberName;
    public readonly Type ShowType = showType;
    public readonly string DisplayName = displayName;
    public readonly string Tooltips = tooltips;

    /// <param name="member">A value of an enumeration, whose name is that of the member.</param>
    public MemberDrawerAttribute(object member, Type showType, string displayName = "", string tooltips = "")
        : this($"{member}", showType, displayName, tooltips) { }
}
