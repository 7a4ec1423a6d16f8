namespace Mirevo.Engine;

/// <summary>Moves the per-frame hooks of a class before (negative) or after (positive) those of all others.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int value) : Attribute
{
    public int Value => value;
}
