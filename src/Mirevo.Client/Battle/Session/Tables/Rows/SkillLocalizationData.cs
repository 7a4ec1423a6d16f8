namespace Mirevo.Client.Battle;

/// <summary>A description.</summary>
public struct SkillLocalizationData
{
    public ulong id;
}
