namespace Mirevo.Engine;

/// <summary>An authored reference that a template may leave empty.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OptionalAttribute : Attribute;
