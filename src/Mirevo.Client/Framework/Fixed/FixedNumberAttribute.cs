namespace Mirevo.Client.Framework;

/// <summary>Marks a field that contains a fixed-point number.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class FixedNumberAttribute(bool ranged = false, long min = 0, long max = FixedMath.One) : PropertyMarkAttribute
{
    public readonly bool Ranged = ranged;
    public readonly long Min = min;
    public readonly long Max = max;
}
