namespace Mirevo.Client.Battle;

/// <summary>A skill object that is a ship.</summary>
public struct ChuanZhangData : IEntityData;
