namespace Mirevo.Client.Framework;

/// <summary>Base of the marks that tell an editing tool how to show a field. They carry data only.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class PropertyMarkAttribute : Attribute;
