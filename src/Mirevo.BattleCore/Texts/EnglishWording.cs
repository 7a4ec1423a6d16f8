/*
 * Supplies the English phrases that Describer fills in and joins. Placeholders are found by
 * number, not by place, so a phrase may use them in any order or leave some out: "Leaps to {1}"
 * ignores the value in {0}. Phrases for effects open a sentence and begin with a capital, while
 * those for targets and modifiers stand inside one and begin small. None has a full stop, because
 * Describer appends End itself.
 */
namespace Mirevo.BattleCore;

static class EnglishWording
{
    /// <summary>
    /// One shared instance, whose dictionaries must have a key for whatever Describer looks up: a
    /// missing one throws KeyNotFoundException, so a new target, modifier or scope needs its phrase
    /// here. Effects has no entry for damage or buffs, which Describer words through Hurt, Daze and
    /// Buff. Modifier phrases leave out the sign because it comes with the number: 1500 hundredths
    /// of AttackSpeed read "+15 % attack speed". A push of 2 cells reads "Pushes the target 2 cells
    /// away."
    /// </summary>
    public static readonly Wording Phrases = new()
    {
        Targets = new()
        {
            [EffectTarget.Self] = "itself",
            [EffectTarget.Target] = "the target",
            [EffectTarget.EnemiesNear] = "all enemies within range {0}",
            [EffectTarget.EnemiesNearTarget] = "the target and all enemies within range {0} of it",
            [EffectTarget.AlliesNear] = "all allies within range {0}",
            [EffectTarget.AllEnemies] = "all enemies",
            [EffectTarget.AllAllies] = "all allies",
            [EffectTarget.WeakestAlly] = "the most wounded ally",
            [EffectTarget.WeakestEnemy] = "the most wounded enemy",
            [EffectTarget.FarthestEnemy] = "the farthest enemy",
            [EffectTarget.RandomEnemies] = "{0} random enemies",
            [EffectTarget.Line] = "all enemies in a line",
        },
        SameOnes = "them",
        Effects = new()
        {
            [EffectKind.Heal] = "Heals {1} by {0}",
            [EffectKind.Shield] = "Gives {1} a shield of {0}",
            [EffectKind.Summon] = "Summons {0}",
            [EffectKind.Leap] = "Leaps to {1}",
            [EffectKind.Push] = "Pushes {1} {0} cells away",
            [EffectKind.Mana] = "Gives {1} {0} mana",
        },
        Mods = new()
        {
            [Mod.Hp] = "{0} hit points",
            [Mod.Attack] = "{0} attack",
            [Mod.Armour] = "{0} armour",
            [Mod.MagicDefence] = "{0} % magic resistance",
            [Mod.HpPercent] = "{0} % hit points",
            [Mod.AttackPercent] = "{0} % attack",
            [Mod.AttackSpeed] = "{0} % attack speed",
            [Mod.SkillPower] = "{0} % skill power",
            [Mod.Healing] = "{0} % healing received",
            [Mod.Critical] = "{0} % critical hits",
            [Mod.Dodge] = "{0} % dodge",
            [Mod.LifeSteal] = "{0} % life steal",
            [Mod.Protection] = "{0} % protection from damage",
            [Mod.ManaGain] = "{0} % mana gained",
            [Mod.Burn] = "{0} magic damage with each attack",
            [Mod.Regeneration] = "{0} % of all hit points back per second",
            [Mod.Shield] = "a shield of {0} % of all hit points at the start",
            [Mod.ManaAtStart] = "{0} mana at the start",
        },
        Damage = new() { [DamageType.Physical] = "physical", [DamageType.Magic] = "magic", [DamageType.Pure] = "pure" },
        Scopes = new()
        {
            [SynergyScope.Self] = "Its members: {0}",
            [SynergyScope.Team] = "All allies: {0}",
            [SynergyScope.Enemy] = "All enemies: {0}",
        },
        Hurt = "Deals {0} {2} damage to {1}",
        Drain = "Takes {0} mana from {1}",
        Daze = "Dazes {1} for {0} s",
        Buff = "Gives {1} {0} for {2} s",
        Hero = "{0} {1}",
        Refresh = "Fills the shop with new heroes",
        BetterRefresh = "Fills the shop with new heroes, as good as {0} levels higher",
        Experience = "Gives {0} experience",
        BetweenParts = ", ",
        BetweenSentences = " ",
        End = ".",
    };
}
