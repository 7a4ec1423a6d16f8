namespace Mirevo.Client.Framework.Attr;

/// <summary>So many switches in one number.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class BitFlagPropertyAttribute(int bitCount) : PropertyMarkAttribute
{
    public readonly int BitCount = bitCount;
}
