using System.Collections;

namespace Mirevo.Client.Framework.Attr;

/// <summary>Only shows a field if another member has certain values. "!" in front of the name inverts that.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public class DependonMemeberAttribute(string memberName, params object[] validValues) : Attribute
{
    public readonly string MemberName = memberName.TrimStart('!');
    public readonly object[] Values = validValues;

    /// <summary>True to show the field if the member has one of the values, false if it has none of them.</summary>
    public readonly bool Valid = !memberName.StartsWith('!');

    /// <param name="val">The member's value. For lists, the number of elements.</param>
    public bool Check(object? val)
    {
        if (val is IList list)
            val = list.Count;
        return Array.Exists(Values, valid => Equals(valid, val)) == Valid;
    }
}
