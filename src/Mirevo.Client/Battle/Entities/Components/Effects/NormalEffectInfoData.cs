namespace Mirevo.Client.Battle;

/// <summary>An effect to show: index 0 takes the first template and socket of its row, others the second.</summary>
public struct NormalEffectInfoData : IEntityData
{
    public int index;
    public int configIndex;
    public Entity targetEntity;
    public bool isSkillObject;
}
