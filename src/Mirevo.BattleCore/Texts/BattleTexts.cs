using System.Globalization;
using System.Text.Json;

namespace Mirevo.BattleCore;

/// <summary>Names and descriptions of everything in the battle data, under the keys by which clients look for them.</summary>
public static class BattleTexts
{
    /// <summary>All texts in English, with the names that stand in the tables.</summary>
    public static SortedDictionary<string, string> English(ConfigBlob config) =>
        All(config, EnglishWording.Phrases, config.Rows.ToDictionary(row => row.Id, row => row.Text("name")));

    /// <param name="names">The file with the Chinese names: groups of names by row id.</param>
    /// <exception cref="InvalidDataException">A row has no name in the file.</exception>
    public static SortedDictionary<string, string> Chinese(ConfigBlob config, string names)
    {
        var groups = JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string>>>(names)!;
        return All(config, ChineseWording.Phrases, groups.Values.SelectMany(group => group).ToDictionary(
            name => int.Parse(name.Key, CultureInfo.InvariantCulture), name => name.Value));
    }

    /// <summary>Key of the description with a number, as the tables name it.</summary>
    public static string DescriptionKey(string number) => "Skill_Desc_" + number;

    static SortedDictionary<string, string> All(ConfigBlob config, Wording words, Dictionary<int, string> names)
    {
        var content = new MatchContent(config);
        var describer = new Describer(content, words, Name);
        var texts = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var row in config.Rows)
        {
            if (content.Characters.TryGetValue(row.Id, out var character)) AddCharacter(row, character);
            else if (content.Synergies.TryGetValue(row.Id, out var synergy)) AddSynergy(row, synergy);
            else if (content.Skills.TryGetValue(row.Id, out var skill)) AddSkill(row, skill);
            else if (content.Equipment.TryGetValue(row.Id, out var item)) AddItem(row, item);
        }
        return texts;

        // Heroes have one name for all their stars.
        string Name(int id) =>
            names.TryGetValue(content.Characters.TryGetValue(id, out var character) ? character.BaseId : id, out var name) ? name
            : throw new InvalidDataException($"Row {id} has no name in this language.");

        void AddCharacter(ConfigSection row, CharacterRow character)
        {
            texts[row.Text("Entity_Name")] = texts[$"Entity_{1000000 + character.SortIndex * 100}_Name"] = Name(character.Id);
            if (row.Text("Entity_Desc") is { Length: > 0 } key) texts[key] = describer.Hero(character);
        }

        void AddSynergy(ConfigSection row, SynergyRow synergy)
        {
            texts[row.Text("Skill_Name")] = Name(synergy.Id);
            foreach (var (number, tier) in row.Text("Skill_Desc_Id").Split('|').Zip(synergy.Tiers))
                texts[DescriptionKey(number)] = describer.Tier(tier);
        }

        void AddSkill(ConfigSection row, SkillRow skill)
        {
            texts[row.Text("Skill_Name")] = Name(skill.Id);
            if (skill.Effects.Length > 0) texts[DescriptionKey(row.Text("Skill_Desc_Id"))] = describer.Skill(skill);
        }

        void AddItem(ConfigSection row, EquipmentRow item)
        {
            texts[row.Text("Equipment_Name")] = texts[$"Equipment_{item.Id}_Name"] = Name(item.Id);
            texts[DescriptionKey(row.Text("Equipment_Desc_Id"))] = describer.Item(item);
        }
    }
}
