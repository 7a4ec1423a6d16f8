namespace Mirevo.Client.Framework.Attr;

/// <summary>Always shows the fields of a value.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public class NoFoldoutAttribute : Attribute;
