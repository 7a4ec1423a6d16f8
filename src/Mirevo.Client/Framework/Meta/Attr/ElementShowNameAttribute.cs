namespace Mirevo.Client.Framework.Attr;

/// <summary>Names for the elements of a list.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class ElementShowNameAttribute(string name, int showOffset = 0) : Attribute
{
    /// <summary>A format that takes the element's number.</summary>
    public readonly string Name = name;
    public readonly int ShowOffset = showOffset;

    public string GetShowName(int idx) => string.Format(Name, idx + ShowOffset);
}
