namespace Mirevo.Engine;

/// <summary>
/// On a private field: templates fill it and copies keep it, as they do with every public field.
/// On a class or interface: its instances are stored with the component that holds them.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Interface, Inherited = true)]
public sealed class AuthoredAttribute : Attribute;
