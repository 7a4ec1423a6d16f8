namespace Mirevo.Client.App;

/// <summary>Marks the states of a player who is logged in: the lobby and battles.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OnlineStateAttribute : TypeRegisterAttribute;
