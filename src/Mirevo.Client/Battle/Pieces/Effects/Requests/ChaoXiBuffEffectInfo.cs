namespace Mirevo.Client.Battle;

public struct ChaoXiBuffEffectInfo : IEntityData;
