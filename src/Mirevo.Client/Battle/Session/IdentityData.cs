namespace Mirevo.Client.Battle;

/// <summary>A synergy with its pieces.</summary>
[Pending]
public struct IdentityData;
