using System.Collections.Frozen;

namespace Mirevo.BattleCore;

/// <summary>Finds what is wrong with the battle data before a match does.</summary>
public sealed class ContentCheck
{
    // Clients give these rows a meaning of their own, or take one of the classes for "none".
    static readonly int[] _reserved =
    [
        341010, 342008, 342009, 342099, 150061, 150062, 150131, 150132, 150133, 3150111, 3150112, 3150113, 354049, 354068,
    ];

    readonly MatchContent _content;
    readonly List<string> _problems = [];

    ContentCheck(MatchContent content) => _content = content;

    /// <summary>One line per fault, beginning with the row or mode that has it; empty when all is well.</summary>
    public static IReadOnlyList<string> Problems(MatchSource source)
    {
        var check = new ContentCheck(new MatchContent(source.Config));
        check.Rows(source.Config.Rows);
        check.Characters();
        check.Skills();
        check.Synergies();
        check.Equipment();
        check.Plans();
        foreach (var (name, json) in source.Modes)
            check.Mode(name, check._content.AddMode(json));
        return check._problems;
    }

    void Rows(List<ConfigSection> rows)
    {
        foreach (var group in rows.GroupBy(row => row.Name))
        {
            Expect(group.Count() == 1, group.Key, "the id is there more than once");
            Expect(group.First().Id > 0, group.Key, "an id must be a number");
            Expect(!_reserved.Contains(group.First().Id), group.Key, "clients use this id for something of their own");
        }
    }

    void Characters()
    {
        foreach (var row in _content.Characters.Values)
        {
            Exists(_content.Skills, row.SkillId, row.Id, "skill");
            Expect(_content.Skills.ContainsKey(row.AttackId), row.Id, $"its attack {row.AttackId} does not exist");
            Exists(_content.Synergies, row.Kinship.Race1, row.Id, "race");
            Exists(_content.Synergies, row.Kinship.Race2, row.Id, "race");
            Exists(_content.Synergies, row.Kinship.Class, row.Id, "class");
            if (row.Kind != CharacterKind.Hero)
                continue;
            Expect(row.Id == 110000 + row.SortIndex, row.Id, "its id must be 110000 + sort_index");
            Expect(row.SortIndex % 10 == row.Star, row.Id, "its sort_index must end with its stars");
        }
    }

    void Skills()
    {
        foreach (var skill in _content.Skills.Values)
        {
            Exists(_content.Shots, skill.ShotId, skill.Id, "shot");
            foreach (var effect in skill.Effects)
            {
                Exists(_content.Shots, effect.ShotId, skill.Id, "shot");
                Exists(_content.Buffs, effect.BuffId, skill.Id, "buff");
                Exists(_content.Characters, effect.CharacterId, skill.Id, "summoned unit");
            }
        }
    }

    void Synergies()
    {
        foreach (var synergy in _content.SynergiesInOrder)
        {
            var members = _content.Characters.Values.Where(row => row.Kinship.Has(synergy.Id)).DistinctBy(row => row.BaseId).Count();
            var needs = synergy.Tiers.Select(tier => tier.Needs).ToArray();
            Expect(synergy.IsRace == synergy.Id < 342000, synergy.Id, "a race is numbered like a class, or the other way round");
            Expect(needs.Length is >= 1 and <= 3, synergy.Id, "clients show one to three tiers");
            Expect(needs.Distinct().Order().SequenceEqual(needs), synergy.Id, "each tier must need more members than the one before");
            Expect(needs[^1] <= members, synergy.Id, $"its top tier needs {needs[^1]} heroes, but only {members} belong to it");
            foreach (var tier in synergy.Tiers)
                Exists(_content.Buffs, tier.BuffId, synergy.Id, "buff");
        }
    }

    void Equipment()
    {
        var recipes = new HashSet<string>();
        foreach (var item in _content.Equipment.Values)
        {
            foreach (var buff in item.BuffIds)
                Exists(_content.Buffs, buff, item.Id, "buff");
            foreach (var id in item.Materials)
                Expect(Item(id)?.Results.Contains(item.Id) == true, item.Id, $"material {id} does not lead to it");
            foreach (var id in item.Results)
                Expect(Item(id)?.Materials.Contains(item.Id) == true, item.Id, $"result {id} is not made of it");
            var recipe = string.Join('+', item.Materials.Order());
            Expect(recipe.Length == 0 || recipes.Add(recipe), item.Id, "another item has its recipe");
        }
    }

    void Plans()
    {
        foreach (var grade in (BotGrade[])[BotGrade.Normal, BotGrade.Strong])
            Expect(_content.Plans.Any(plan => plan.WeightFor(grade) > 0), "plans", $"{grade} computer players have none to choose");
    }

    EquipmentRow? Item(int id) => _content.Equipment.GetValueOrDefault(id);

    void Mode(string name, ModeRules mode)
    {
        Expect(mode.Key == name, name, $"its name, id and types make \"{mode.Key}\"");
        Expect(mode.Odds.Length == mode.HighestLevel, name, $"{mode.HighestLevel} levels need as many rows in ChessPickChance");
        Expect(mode.Odds.All(odds => odds.Sum() == 100_000_000), name, "the odds of each level must add up to 100000000");
        foreach (var id in mode.Heroes)
            Exists(_content.Characters, id, name, "hero");
        foreach (var (round, creeps) in mode.CreepRounds)
        {
            foreach (var creep in creeps)
                Exists(_content.Characters, creep.Id, name, "creep");
            var cells = creeps.Select(creep => (creep.X, creep.Y)).Where(cell => PieceRules.IsOnBoard(cell.X, cell.Y)).Distinct();
            Expect(cells.Count() == creeps.Length, name, $"the creeps of round {round} must stand on different cells of their half");
        }
    }

    void Exists<T>(FrozenDictionary<int, T> table, int id, object row, string what) =>
        Expect(id == 0 || table.ContainsKey(id), row, $"its {what} {id} does not exist");

    void Expect(bool holds, object row, string otherwise)
    {
        if (!holds)
            _problems.Add($"{row}: {otherwise}.");
    }
}
