namespace Mirevo.Client.App;

/// <summary>Marks the screens of the lobby.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HallStateAttribute : TypeRegisterAttribute;
