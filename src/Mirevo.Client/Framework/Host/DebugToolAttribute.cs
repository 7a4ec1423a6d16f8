namespace Mirevo.Client.Framework;

/// <summary>
/// A component for developers that the program's root gets at the start. It follows <see cref="DebugConfig.Changed"/>, and sleeps outside
/// debug mode. Copies for players have none.
/// </summary>
public sealed class DebugToolAttribute : TypeRegisterAttribute;
