/*
 * Loads effect settings for particular skills and finds the one that fits. Three lookups search a
 * list for the id in the key, while the Zhanshen rows are chosen by their position. A lookup that
 * finds nothing returns null, so callers must check the result.
 */
namespace Mirevo.Client.Config;

/// <summary>Effects of a few heroes that look like no others.</summary>
[AutoCreateSingleton]
[ResourceConfig("Config/global/BattleEffectInfoSpecialConfig.bin", useBundle: false)]
public class BattleEffectInfoSpecialConfig : ResMetaSingleton<BattleEffectInfoSpecialConfig>
{
    /// <summary>Skills that are charged.</summary>
    public SkillIdAnimConfig[] skillAnimConfig = [];
    public SkillObjectIdAnimConfig[] jianshengSpeceialConfig = [];
    public ZhanshenAnimConfig[] zhanshenSpeceialConfig = [];
    public SkillIdAnimConfig[] yingmoSpeceialConfig = [];
    public XiQuLingHunEffectConfig xiQuLingHunConfig = new();

    /// <summary>A piece that was fished appears.</summary>
    public XiongmaoBornConfig xiongmaoBornConfig = new();

    /// <summary>
    /// The order of the rows matters here: index 0 is the first row, and a negative or too large
    /// index gives null.
    /// </summary>
    public ZhanshenAnimConfig? GetZhanshenAnimConfig(int index) => zhanshenSpeceialConfig.ElementAtOrDefault(index);

    /// <summary>
    /// The search stops at the first match, so a later row with the same id is never returned.
    /// </summary>
    public SkillObjectIdAnimConfig? GetJianshengSkillObjectAnimConfig(SkillAnimKey key) =>
        Array.Find(jianshengSpeceialConfig, row => row.id == key.id);

    public SkillIdAnimConfig? GetYingMoAnimConfigById(SkillAnimKey key) => Array.Find(yingmoSpeceialConfig, row => row.id == key.id);

    public SkillIdAnimConfig? GetChargeAnimConfigById(SkillAnimKey key) => Array.Find(skillAnimConfig, row => row.id == key.id);
}
