namespace Mirevo.Client.Config;

/// <summary>What skills send out.</summary>
public class SkillObjectConfigManager : ConfigManagerBase<SkillObjectConfigManager, SkillObjectData, SkillObjectManagedData>;
