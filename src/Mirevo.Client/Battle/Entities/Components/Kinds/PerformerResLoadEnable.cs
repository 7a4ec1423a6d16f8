namespace Mirevo.Client.Battle;

/// <summary>May be drawn.</summary>
public struct PerformerResLoadEnable : IEntityData;
