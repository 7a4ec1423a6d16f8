namespace Mirevo.Client.Framework;

/// <summary>A vector that holds a rotation.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class VectorRotationAttribute : PropertyMarkAttribute
{
    public VectorRotationAttribute(bool timescaled) { }
}
