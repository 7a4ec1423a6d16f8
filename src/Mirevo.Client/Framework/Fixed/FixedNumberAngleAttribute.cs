namespace Mirevo.Client.Framework;

/// <summary>An angle with an upper bound.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class FixedNumberAngleAttribute(double max = -1) : PropertyMarkAttribute
{
    public readonly double Max = max;
}
