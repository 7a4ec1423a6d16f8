namespace Mirevo.Client.Framework;

/// <summary>Relative to the owning object.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class LocalVisualizeAttribute : PropertyMarkAttribute;
