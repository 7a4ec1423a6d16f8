namespace Mirevo.Client.Framework;

/// <summary>Marks a member whose feature is not built yet: it has its real signature and does the least true thing.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface | AttributeTargets.Enum | AttributeTargets.Constructor
    | AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Event, Inherited = false)]
public sealed class PendingAttribute : Attribute;
