/*
 * Turns the data rows of heroes, skills, synergy tiers and items into finished sentences by
 * filling the phrases of a Wording with string.Format. Skills go effect by effect through Effect,
 * which picks a phrase by kind; tiers, items and buffs share Changes, which lists modifiers that
 * are not zero. The order of the arguments given here must match the placeholders in the wording,
 * so the two have to be changed together.
 */
using System.Globalization;

namespace Mirevo.BattleCore;

/// <summary>Puts skills, synergies and items into words, from the numbers that the fights use.</summary>
sealed class Describer(MatchContent content, Wording words, Func<int, string> nameOf)
{
    // Changes whose phrase says "more" by itself and needs no sign.
    static readonly Mod[] unsigned = [Mod.Shield, Mod.Regeneration];

    public string Hero(CharacterRow hero)
    {
        // Race id 0 stands for no race; dropping it keeps a separator from being joined to an
        // empty name.
        var races = new[] { hero.Kinship.Race1, hero.Kinship.Race2 }.Where(id => id != 0).Select(nameOf);
        return Sentence(string.Format(words.Hero, string.Join(words.BetweenParts, races), nameOf(hero.Kinship.Class)));
    }

    public string Skill(SkillRow skill)
    {
        // Each effect is given the one before it, so that Effect can write a pronoun instead of
        // naming the same units twice.
        var sentences = skill.Effects.Select((effect, i) => Sentence(Effect(effect, i == 0 ? null : skill.Effects[i - 1])));
        return string.Join(words.BetweenSentences, sentences);
    }

    public string Tier(SynergyRow.Tier tier) => Sentence(string.Format(words.Scopes[tier.Scope], Changes(content.Buffs[tier.BuffId].Mods)));

    /// <summary>
    /// Ids with a rule of their own get a fixed phrase; the rest are described from their buffs and
    /// capitalised, because modifier phrases can begin with a small letter.
    /// </summary>
    public string Item(EquipmentRow item) => item.Id switch
    {
        ItemRules.RefreshToken => Sentence(words.Refresh),
        ItemRules.BetterRefreshToken => Sentence(string.Format(words.BetterRefresh, ItemRules.BetterOdds)),
        ItemRules.ExperienceBook => Sentence(string.Format(words.Experience, ItemRules.BookExperience)),
        _ => Sentence(Capital(string.Join(words.BetweenParts, item.BuffIds.Select(id => Changes(content.Buffs[id].Mods))))),
    };

    string Effect(SkillEffect effect, SkillEffect? before)
    {
        // One number is enough: phrases without {0} ignore it.
        var whom = effect.ReachesMany && effect.ReachesSameAs(before)
            ? words.SameOnes
            : string.Format(words.Targets[effect.Target], effect.Target == EffectTarget.RandomEnemies ? effect.Count : effect.Radius);
        switch (effect.Kind)
        {
            case EffectKind.Damage: return string.Format(words.Hurt, Values(effect), whom, words.Damage[effect.DamageType]);
            // The verb carries the direction, since Values drops the sign: -20 becomes "Takes 20
            // mana". Only star 1 decides; other mana effects fall to the default.
            case EffectKind.Mana when effect.Value(1) < 0: return string.Format(words.Drain, Values(effect), whom);
            case EffectKind.Summon: return string.Format(words.Effects[effect.Kind], nameOf(effect.CharacterId));
            case EffectKind.Push: return string.Format(words.Effects[effect.Kind], effect.Distance, whom);
            case EffectKind.Buff:
                var buff = content.Buffs[effect.BuffId];
                return buff.Dazes
                    ? string.Format(words.Daze, Times(effect), whom)
                    : string.Format(words.Buff, Changes(buff.Mods), whom, Times(effect));
            default: return string.Format(words.Effects[effect.Kind], Values(effect), whom);
        }
    }

    string Changes(ModSet mods)
    {
        var changed = Enum.GetValues<Mod>().Where(mod => mods[mod] != 0);
        return string.Join(words.BetweenParts, changed.Select(mod => string.Format(words.Mods[mod], Change(mod, mods[mod]))));
    }

    static string Change(Mod mod, int hundredths)
    {
        // Modifiers are stored in hundredths: -1250 gives "12.5" here and "−12.5" below.
        var number = Number(Math.Abs(hundredths) / 100m);
        return hundredths < 0 ? "−" + number : unsigned.Contains(mod) ? number : "+" + number;
    }

    static string Values(SkillEffect effect) => PerStar(star => Number(Math.Abs(effect.Value(star))));

    static string Times(SkillEffect effect) => PerStar(star => Number(effect.Milliseconds(star) / 1000m));

    // One value when all stars have the same.
    static string PerStar(Func<int, string> value)
    {
        // Compared as text, after rounding: 100, 150, 200 gives "100/150/200", but three times 100
        // gives "100".
        string[] values = [value(1), value(2), value(3)];
        return values.Distinct().Count() == 1 ? values[0] : string.Join('/', values);
    }

    static string Number(decimal value) => value.ToString("0.##", CultureInfo.InvariantCulture);

    static string Capital(string text) => text.Length == 0 ? text : char.ToUpperInvariant(text[0]) + text[1..];

    string Sentence(string text) => text + words.End;
}
