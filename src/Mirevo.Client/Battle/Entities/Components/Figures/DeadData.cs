namespace Mirevo.Client.Battle;

/// <summary>The figure has begun to fall.</summary>
public struct DeadData : IEntityData;
