namespace Mirevo.Client.Config;

/// <summary>Texts of a <see cref="SkillLocalizationData"/>.</summary>
public class SkillLocalizationManagedData
{
    public string LanguageKey = "", KeyInfo = "";
}
