namespace Mirevo.Client.Battle;

/// <summary>Somebody has to check whether it is still visible.</summary>
public struct VisibleDirtyFlag : IEntityData;
