namespace Mirevo.Client.Framework.Attr;

/// <summary>Shows the fields of a value side by side.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public class HorizontalMemberLayoutAttribute : Attribute;
