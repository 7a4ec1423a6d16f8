namespace Mirevo.Client.Battle;

/// <summary>What skills send out.</summary>
public class SkillObjectConfigManager : ConfigManagerBase<SkillObjectConfigManager, SkillObjectData, SkillObjectManagedData>;
