namespace Mirevo.Engine;

/// <summary>A public field that belongs to the running game: templates do not fill it and copies start with its default.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotAuthoredAttribute : Attribute;
