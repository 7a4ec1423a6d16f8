namespace Mirevo.Client.App;

/// <summary>Marks the stages of the login.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class LoginStateAttribute : TypeRegisterAttribute;
