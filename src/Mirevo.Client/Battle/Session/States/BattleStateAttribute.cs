namespace Mirevo.Client.Battle;

/// <summary>Marks the parts of a match: loading, running, ending.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class BattleStateAttribute : TypeRegisterAttribute;
