namespace Mirevo.Engine;

/// <summary>
/// Moves the per-frame hooks of a class, or a method that many classes have, before (negative) or after (positive) those of all others.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method)]
public sealed class OrderAttribute(int value) : Attribute
{
    public int Value => value;
}
