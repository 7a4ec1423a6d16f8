namespace Mirevo.Client.Framework.Attr;

/// <summary>Ends a group of fields.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public class GroupEndAttribute : Attribute;
