namespace Mirevo.Client.Config;

/// <summary>Where the texts of descriptions are found.</summary>
public class SkillLocalizationConfigManager
    : ConfigManagerBase<SkillLocalizationConfigManager, SkillLocalizationData, SkillLocalizationManagedData>;
