namespace Mirevo.Client.Battle;

/// <summary>Seconds of the cool-down that are left.</summary>
public struct SkillCDData : IEntityData
{
    public float currentCD;
    public byte version;
}
