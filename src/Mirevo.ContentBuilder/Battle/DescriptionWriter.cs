using System.Globalization;
using System.Text.Json.Nodes;
using Mirevo.BattleCore;

namespace Mirevo.ContentBuilder;

/// <summary>Says in one language what skills, synergies and items do. The numbers come from the rules themselves.</summary>
sealed class DescriptionWriter(MatchSource match, TextTable texts, IReadOnlyDictionary<int, string> names)
{
    const string KeyStart = "Skill_Desc_";

    /// <summary>What a synergy does beside the fight.</summary>
    static readonly string[] _gifts = ["guard", "training", "catch"];

    readonly Dictionary<int, ConfigSection> _rows = match.Config.Rows.ToDictionary(row => row.Id);

    public static string KeyOf(int id) => KeyStart + id;

    /// <summary>Every description that a row of the battle data names.</summary>
    public static IEnumerable<int> IdsIn(MatchSource match)
        => match.Config.Rows.SelectMany(
            row => (row.Text("Skill_Desc_Id") is { Length: > 0 } ids ? ids : row.Text("Equipment_Desc_Id")).Split('|'))
            .Select(id => int.TryParse(id, out var number) ? number : 0).Where(id => id > 0).Distinct();

    /// <summary>Key and text of all descriptions. A text that the language has by hand wins.</summary>
    public IEnumerable<(string Key, string Text)> Write()
    {
        foreach (var row in match.Config.Rows)
        {
            if (row.Text("Skill_Desc_Id").Split('|') is [not ("" or "0"), ..] ids)
                for (var i = 0; i < ids.Length; i++)
                    yield return (KeyStart + ids[i], row.Has("buff_num") ? Tier(row, i + 1) : Skill(row));
            if (row.Text("Equipment_Desc_Id") is { Length: > 0 } item && texts.Find(KeyStart + item) is null)
                yield return (KeyStart + item, Mods(_rows[row.Int("buff1_id")]));
        }
    }

    string Skill(ConfigSection skill)
    {
        var effects = JsonNode.Parse(skill.Text("effects"))!.AsArray();
        return effects.Select((effect, i) => Sentence(effect!.AsObject(), i == 0 ? null : effects[i - 1]!.AsObject()))
            .Aggregate((one, next) => Phrase("And", one, next));
    }

    string Sentence(JsonObject effect, JsonObject? before)
    {
        var target = before != null && IsSameGroup(new(effect), new(before)) ? Phrase("At_same") : Target(effect);
        var value = Steps(effect["value"]);
        var text = (string)effect["op"]! switch
        {
            "damage" => Phrase("Damage_" + effect["type"], value, target),
            "heal" => Phrase("Heal", value, target),
            "shield" => Phrase("Shield", value, target),
            "mana" => Phrase(value.StartsWith('−') ? "Drain" : "Mana", value.Replace("−", ""), target),
            "leap" => Phrase("Leap", target),
            "push" => Phrase("Push", Steps(effect["distance"]), target),
            "summon" => Phrase("Summon", names[(int)effect["character"]!]),
            "buff" when texts.Find($"Desc_State_{effect["buff"]}") is not null
                => Phrase($"State_{effect["buff"]}", Steps(effect["time"]), target),
            "buff" => Phrase("Buff", Steps(effect["time"]), target, Mods(_rows[(int)effect["buff"]!])),
            var other => throw new InvalidDataException($"no words tell what '{other}' does"),
        };
        return char.ToUpperInvariant(text[0]) + text[1..];
    }

    /// <summary>Whoever reads of "3 random enemies" twice thinks of six.</summary>
    static bool IsSameGroup(SkillEffect effect, SkillEffect before)
        => effect.ReachesSameAs(before) && effect.Target is not (EffectTarget.Self or EffectTarget.Target or EffectTarget.WeakestAlly
            or EffectTarget.WeakestEnemy or EffectTarget.FarthestEnemy);

    string Target(JsonObject effect)
    {
        var select = (string)effect["select"]!;
        if (effect["radius"] is { } radius)
            return (int)radius == 1 ? Phrase($"At_{select}_1") : Phrase("At_" + select, Steps(radius));
        return Phrase("At_" + select, Steps(effect["count"]));
    }

    string Tier(ConfigSection synergy, int tier)
        => Phrase("For_" + synergy.Text($"buff_lv{tier}_target"), Mods(_rows[synergy.Int($"buff_lv{tier}")]));

    string Mods(ConfigSection buff)
        => JsonNode.Parse(buff.Text("mods"))!.AsObject()
            .Select(mod => Phrase("Mod_" + mod.Key, mod.Key == "burn" ? Burn(mod.Value!) : Signed(mod.Value!)))
            .Concat(_gifts.Where(buff.Has).Select(gift => Phrase("Gift_" + gift, buff.Int(gift))))
            .Aggregate((one, next) => Phrase("Also", one, next));

    /// <summary>It grows with the stars as attacks do.</summary>
    string Burn(JsonNode value)
        => "+" + string.Join('/', JsonNode.Parse(match.Config.Core.Text("star_rules"))!["attack"]!.AsArray()
            .Select(factor => Math.Round(value.GetValue<double>() * factor!.GetValue<double>())));

    /// <summary>One number for each star, or one for all: "207/331/538".</summary>
    static string Steps(JsonNode? value) => value switch
    {
        null => "",
        JsonArray steps when steps.All(step => JsonNode.DeepEquals(step, steps[0])) => Steps(steps[0]),
        JsonArray steps => string.Join('/', steps.Select(Steps)),
        _ => value.GetValue<double>().ToString("0.#;−0.#", CultureInfo.InvariantCulture),
    };

    static string Signed(JsonNode value) => value.GetValue<double>().ToString("+0.#;−0.#", CultureInfo.InvariantCulture);

    string Phrase(string name, params object[] parts)
        => string.Format(CultureInfo.InvariantCulture,
            texts.Find("Desc_" + name)
                ?? throw texts.Fault("MC307", $"'Desc_{name}' is missing: skills need it for their descriptions"), parts);
}
