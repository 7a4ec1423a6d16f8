namespace Mirevo.Client.Battle;

/// <summary>A skill and its texts.</summary>
[Pending]
public readonly record struct SkillRes(uint Id)
{
    public string LocalizadName => "";
    public string LocalizadDesc => "";
    public string LocalizadShortDesc => "";
}
