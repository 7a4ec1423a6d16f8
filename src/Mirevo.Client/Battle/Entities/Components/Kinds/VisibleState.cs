namespace Mirevo.Client.Battle;

/// <summary>Its board is being watched. Only then does it get a figure.</summary>
public struct VisibleState : IEntityData;
