namespace Mirevo.Client.Framework;

/// <summary>Marks a vector that contains a rotation.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class VectorRotationAttribute : PropertyMarkAttribute
{
    public VectorRotationAttribute(bool timescaled) { }
}
