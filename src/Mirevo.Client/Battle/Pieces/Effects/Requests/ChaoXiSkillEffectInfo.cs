namespace Mirevo.Client.Battle;

public struct ChaoXiSkillEffectInfo : IEntityData
{
    public int configIndex;
}
