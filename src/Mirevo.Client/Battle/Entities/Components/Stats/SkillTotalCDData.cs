namespace Mirevo.Client.Battle;

/// <summary>Seconds of the whole cool-down.</summary>
public struct SkillTotalCDData : IEntityData
{
    public float totalCDData;
    public byte version;
}
