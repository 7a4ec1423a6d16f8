/*
 * Splits each skill's description keys at "|" after loading, so that a synergy's tier, from 0,
 * picks its key.
 */
namespace Mirevo.Client.Config;

/// <summary>Skills, attacks and synergies.</summary>
public class SkillConfigManager : ConfigManagerBase<SkillConfigManager, SkillData, SkillManagedData>
{
    public override void OnPostProcess()
    {
        foreach (var texts in modelConfigArray)
            texts.Skill_Desc_IdStrArray = texts.Skill_Desc_Id.Split('|');
    }
}
