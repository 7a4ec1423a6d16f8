using System.Collections;

namespace Mirevo.Client.Framework.Attr;

/// <summary>Shows a field only for some values of another member. An exclamation mark before its name turns that round.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public class DependonMemeberAttribute(string memberName, params object[] validValues) : Attribute
{
    public readonly string MemberName = memberName.TrimStart('!');
    public readonly object[] Values = validValues;

    /// <summary>Shown when the member has one of the values; otherwise, when it has none of them.</summary>
    public readonly bool Valid = !memberName.StartsWith('!');

    /// <param name="val">The member's value; of a list the number of its elements.</param>
    public bool Check(object? val)
    {
        if (val is IList list)
            val = list.Count;
        return Array.Exists(Values, valid => Equals(valid, val)) == Valid;
    }
}
