namespace Mirevo.Client.Battle;

/// <summary>Somebody else moves this figure.</summary>
public struct DisableRefreshTrans : IEntityData;
