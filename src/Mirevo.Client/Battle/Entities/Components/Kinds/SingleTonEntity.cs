namespace Mirevo.Client.Battle;

/// <summary>The one entity with the facts that all of a battle share.</summary>
public struct SingleTonEntity : IEntityData;
