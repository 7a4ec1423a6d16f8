/*
 * Holds only the id of a description; the strings are in SkillLocalizationManagedData.
 */
namespace Mirevo.Client.Config;

/// <summary>A description.</summary>
public struct SkillLocalizationData
{
    public ulong id;
}
