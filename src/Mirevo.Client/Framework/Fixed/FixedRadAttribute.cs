namespace Mirevo.Client.Framework;

/// <summary>Marks a field that contains a fixed-point angle in radians, shown in degrees.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class FixedRadAttribute(bool ranged = false, long min = 0, long max = 360 * FixedMath.One) : PropertyMarkAttribute
{
    public readonly bool Ranged = ranged;
    public readonly long Min = min;
    public readonly long Max = max;
}
