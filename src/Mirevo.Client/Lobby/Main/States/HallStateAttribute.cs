namespace Mirevo.Client.Lobby;

/// <summary>Marks the screens of the lobby.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HallStateAttribute : TypeRegisterAttribute;
