namespace Mirevo.Client.Framework.Attr;

/// <summary>Marks a number that contains this many flags.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class BitFlagPropertyAttribute(int bitCount) : PropertyMarkAttribute
{
    public readonly int BitCount = bitCount;
}
