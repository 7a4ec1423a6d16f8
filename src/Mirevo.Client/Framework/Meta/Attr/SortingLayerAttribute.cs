namespace Mirevo.Client.Framework.Attr;

/// <summary>Name of a sorting layer.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class SortingLayerAttribute : PropertyMarkAttribute;
