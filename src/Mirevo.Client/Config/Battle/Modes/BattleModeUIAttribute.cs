namespace Mirevo.Client.Config;

/// <summary>Windows that show a match; which one depends on its mode.</summary>
public sealed class BattleModeUIAttribute : TypeRegisterAttribute;
