namespace Mirevo.Client.Battle;

/// <summary>Row of the skills; -1 for none.</summary>
public struct SkillConfigIndex : IEntityData
{
    public int configIndex;
}
