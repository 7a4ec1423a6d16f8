namespace Mirevo.Client.Battle;

/// <summary>The effect of a skill that is being charged; 0 for none.</summary>
public struct SkillAnimEffectInfo : IEntityData
{
    public ulong handle;
}
