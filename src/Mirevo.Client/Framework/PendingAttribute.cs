namespace Mirevo.Client.Framework;

/// <summary>
/// Marks a member whose feature isn't built yet. It has its final signature, but does nothing or returns an empty result.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface | AttributeTargets.Enum
    | AttributeTargets.Constructor
    | AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Event, Inherited = false)]
public sealed class PendingAttribute : Attribute;
