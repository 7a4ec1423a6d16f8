namespace Mirevo.Client.Battle;

/// <summary>Windows that show a match; which one depends on its mode.</summary>
public sealed class BattleModeUIAttribute : TypeRegisterAttribute;
