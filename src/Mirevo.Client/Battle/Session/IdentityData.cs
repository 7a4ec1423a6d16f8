namespace Mirevo.Client.Battle;

/// <summary>A synergy and its pieces.</summary>
[Pending]
public struct IdentityData;
