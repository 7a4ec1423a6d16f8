namespace Mirevo.Client.Config;

/// <summary>Lists the classes of packaged settings in the type registry.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ResMetaSingletonAttribute : TypeRegisterAttribute;
