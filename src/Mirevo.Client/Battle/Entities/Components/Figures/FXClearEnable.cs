namespace Mirevo.Client.Battle;

/// <summary>Its trails start anew.</summary>
public struct FXClearEnable : IEntityData;
