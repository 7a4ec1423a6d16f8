/*
 * Defines the key and the row types that BattleEffectInfoSpecialConfig holds. Rows with an id are
 * found by a SkillAnimKey; the others are reached by position or as a single object.
 */
namespace Mirevo.Client.Config;

/// <summary>Row of <see cref="BattleEffectInfoSpecialConfig"/>.</summary>
public record struct SkillAnimKey(int id);

/// <inheritdoc cref="SkillAnimKey"/>
public class SkillIdAnimConfig
{
    public int id;
    public EffectBindSocket pos;
    public string effectUrl;
}

/// <inheritdoc cref="SkillAnimKey"/>
public class SkillObjectIdAnimConfig
{
    public int id;
    public EffectBindSocket pos;
    public string effectUrl;
}

/// <inheritdoc cref="SkillAnimKey"/>
public class ZhanshenAnimConfig
{
    /// <summary>
    /// There is no id here, so moving a row in its list changes which index finds it.
    /// </summary>
    public EffectBindSocket pos1, pos2;
    public string effectUrl1, effectUrl2;
}

/// <inheritdoc cref="SkillAnimKey"/>
public class XiQuLingHunEffectConfig
{
    public string effectUrl1 = "";
    public float flyTime, keepTime;
}

/// <inheritdoc cref="SkillAnimKey"/>
public class XiongmaoBornConfig
{
    public string effectUrl = "", soundUrl = "";
}
