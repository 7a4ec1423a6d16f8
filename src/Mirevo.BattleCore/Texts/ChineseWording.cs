/*
 * Supplies the Chinese sentence patterns for the descriptions of heroes, synergy tiers, skills and
 * items. BattleTexts.Chinese passes them to a Describer, along with names read from a separate
 * file, so no piece or skill is named here. Most patterns are looked up by enum value, the rest by
 * property.
 */
namespace Mirevo.BattleCore;

/// <summary>
/// BattleTexts sends EnglishWording through the same code, so a placeholder number must mean the
/// same in both languages, while its position in the sentence is free.
/// </summary>
static class ChineseWording
{
    /// <summary>
    /// Numbers in braces stand for roles, not for word order: in Effects and Hurt, {1} is whom it
    /// reaches and {0} the amount, so Leap has {1} without {0}. Hurt with 200, 目标 and 魔法 gives
    /// 对目标造成200点魔法伤害. Units such as % and 秒 belong to the pattern, so values come without them.
    /// </summary>
    public static readonly Wording Phrases = new()
    {
        Targets = new()
        {
            [EffectTarget.Self] = "自身",
            [EffectTarget.Target] = "目标",
            [EffectTarget.EnemiesNear] = "周围{0}格内的所有敌人",
            [EffectTarget.EnemiesNearTarget] = "目标及其周围{0}格内的所有敌人",
            [EffectTarget.AlliesNear] = "周围{0}格内的所有友军",
            [EffectTarget.AllEnemies] = "所有敌人",
            [EffectTarget.AllAllies] = "所有友军",
            [EffectTarget.WeakestAlly] = "伤势最重的友军",
            [EffectTarget.WeakestEnemy] = "伤势最重的敌人",
            [EffectTarget.FarthestEnemy] = "最远的敌人",
            [EffectTarget.RandomEnemies] = "随机{0}名敌人",
            [EffectTarget.Line] = "直线上的所有敌人",
        },
        SameOnes = "这些单位",
        Effects = new()
        {
            [EffectKind.Heal] = "为{1}恢复{0}点生命",
            [EffectKind.Shield] = "为{1}提供{0}点护盾",
            [EffectKind.Summon] = "召唤{0}",
            [EffectKind.Leap] = "跃向{1}",
            [EffectKind.Push] = "将{1}击退{0}格",
            [EffectKind.Mana] = "为{1}恢复{0}点法力",
        },
        Mods = new()
        {
            [Mod.Hp] = "生命{0}",
            [Mod.Attack] = "攻击{0}",
            [Mod.Armour] = "护甲{0}",
            [Mod.MagicDefence] = "魔抗{0}%",
            [Mod.HpPercent] = "生命{0}%",
            [Mod.AttackPercent] = "攻击{0}%",
            [Mod.AttackSpeed] = "攻击速度{0}%",
            [Mod.SkillPower] = "技能强度{0}%",
            [Mod.Healing] = "受到的治疗{0}%",
            [Mod.Critical] = "暴击率{0}%",
            [Mod.Dodge] = "闪避{0}%",
            [Mod.LifeSteal] = "吸血{0}%",
            [Mod.Protection] = "伤害减免{0}%",
            [Mod.ManaGain] = "法力获取{0}%",
            [Mod.Burn] = "每次攻击附加魔法伤害{0}",
            [Mod.Regeneration] = "每秒恢复最大生命{0}%",
            [Mod.Shield] = "开战时获得最大生命{0}%的护盾",
            [Mod.ManaAtStart] = "初始法力{0}",
        },
        Damage = new() { [DamageType.Physical] = "物理", [DamageType.Magic] = "魔法", [DamageType.Pure] = "真实" },
        Scopes = new()
        {
            [SynergyScope.Self] = "成员：{0}",
            [SynergyScope.Team] = "所有友军：{0}",
            [SynergyScope.Enemy] = "所有敌人：{0}",
        },
        Hurt = "对{1}造成{0}点{2}伤害",
        Drain = "夺走{1}{0}点法力",
        Daze = "使{1}眩晕{0}秒",
        Buff = "使{1}{0}，持续{2}秒",
        Hero = "{0}{1}",
        Refresh = "用新的英雄填满商店",
        BetterRefresh = "用新的英雄填满商店，品质相当于高{0}级",
        Experience = "获得{0}点经验",
        BetweenParts = "，",
        BetweenSentences = "",
        End = "。",
    };
}
