namespace Mirevo.Client.App;

/// <summary>Marks the states of the whole client: splash, login, online, logout.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class GameStateAttribute : TypeRegisterAttribute;
