namespace Mirevo.Client.Battle;

public struct ChaoXiSkillObjectEffectInfo : IEntityData;
