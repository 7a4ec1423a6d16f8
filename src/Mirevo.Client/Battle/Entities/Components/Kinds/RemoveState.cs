namespace Mirevo.Client.Battle;

/// <summary>It is about to leave: it is not shown anew.</summary>
public struct RemoveState : IEntityData;
