namespace Mirevo.BattleCore;

/// <summary>Finds what is wrong with the battle data before a match does.</summary>
public sealed class ContentCheck
{
    // Clients give these rows a meaning of their own, or take one of the classes for "none".
    static readonly int[] reserved = [341010, 342008, 342009, 342099, 150061, 150062, 150131, 150132, 150133, 3150111, 3150112, 3150113, 354049, 354068];

    readonly MatchContent content;
    readonly List<string> problems = [];

    ContentCheck(MatchContent content) => this.content = content;

    /// <summary>One line per fault, naming the row and what to do; empty when all is well.</summary>
    public static IReadOnlyList<string> Problems(MatchSource source)
    {
        var check = new ContentCheck(new MatchContent(source.Config));
        foreach (var row in source.Config.Rows)
            if (row.Id == 0 || reserved.Contains(row.Id)) check.problems.Add($"Row \"{row.Name}\": rows need a number that clients do not use themselves.");
        foreach (var group in source.Config.Rows.GroupBy(row => row.Id).Where(group => group.Count() > 1)) check.problems.Add($"Row {group.Key} is there {group.Count()} times.");

        check.Characters();
        check.Skills();
        check.Synergies();
        check.Equipment();
        foreach (var (name, json) in source.Modes) check.Mode(name, check.content.AddMode(json));
        return check.problems;
    }

    void Characters()
    {
        foreach (var row in content.Characters.Values)
        {
            Expect(row.SkillId == 0 || content.Skills.ContainsKey(row.SkillId), row.Id, $"its skill {row.SkillId} does not exist");
            Expect(content.Skills.ContainsKey(row.AttackId), row.Id, $"its attack {row.AttackId} does not exist");
            foreach (var synergy in (int[])[row.Kinship.Race1, row.Kinship.Race2, row.Kinship.Class])
                Expect(synergy == 0 || content.Synergies.ContainsKey(synergy), row.Id, $"its race or class {synergy} does not exist");
            if (row.Kind != CharacterKind.Hero) continue;
            Expect(row.Id == 110000 + row.SortIndex && row.SortIndex % 10 == row.Star, row.Id, "a hero's id is 110000 + sort_index, which ends with its stars");
            Expect(row.Star == row.MaxStar || content.Characters.ContainsKey(row.Id + 1), row.Id, "the row of its next star is missing");
        }
    }

    void Skills()
    {
        foreach (var skill in content.Skills.Values)
        {
            Expect(skill.ShotId == 0 || content.Shots.ContainsKey(skill.ShotId), skill.Id, $"its shot {skill.ShotId} does not exist");
            foreach (var effect in skill.Effects)
            {
                Expect(effect.ShotId == 0 || content.Shots.ContainsKey(effect.ShotId), skill.Id, $"its shot {effect.ShotId} does not exist");
                Expect(effect.Kind != EffectKind.Buff || content.Buffs.ContainsKey(effect.BuffId), skill.Id, $"its buff {effect.BuffId} does not exist");
                Expect(effect.Kind != EffectKind.Summon || content.Characters.ContainsKey(effect.CharacterId), skill.Id, $"it summons {effect.CharacterId}, which does not exist");
            }
        }
    }

    void Synergies()
    {
        foreach (var synergy in content.SynergiesInOrder)
        {
            var members = content.Characters.Values.Where(row => row.Kinship.Has(synergy.Id)).DistinctBy(row => row.BaseId).Count();
            Expect(synergy.IsRace == (synergy.Id < 342000), synergy.Id, "a race is numbered like a class, or the other way round");
            Expect(synergy.Tiers.Count is >= 1 and <= 3, synergy.Id, "clients show one to three tiers");
            Expect(synergy.Tiers.Zip(synergy.Tiers.Skip(1)).All(pair => pair.First.Needs < pair.Second.Needs), synergy.Id, "each tier must need more members than the one before");
            Expect(synergy.Tiers[^1].Needs <= members, synergy.Id, $"its top tier needs {synergy.Tiers[^1].Needs} heroes, but only {members} belong to it");
            foreach (var tier in synergy.Tiers) Expect(content.Buffs.ContainsKey(tier.BuffId), synergy.Id, $"its buff {tier.BuffId} does not exist");
        }
    }

    void Equipment()
    {
        var recipes = new HashSet<string>();
        foreach (var item in content.Equipment.Values)
        {
            foreach (var buff in item.BuffIds) Expect(content.Buffs.ContainsKey(buff), item.Id, $"its buff {buff} does not exist");
            foreach (var material in item.Materials)
                Expect(content.Equipment.TryGetValue(material, out var part) && part.Results.Contains(item.Id), item.Id, $"its material {material} does not list it among com1 to com6");
            foreach (var result in item.Results)
                Expect(content.Equipment.TryGetValue(result, out var made) && made.Materials.Contains(item.Id), item.Id, $"its result {result} is not made of it");
            Expect(item.Materials.Length == 0 || recipes.Add(string.Join('+', item.Materials.Order())), item.Id, "another item has the same recipe");
        }
    }

    void Mode(string name, ModeRules mode)
    {
        Expect(mode.Key == name, name, $"its name, id and types make \"{mode.Key}\"");
        Expect(mode.Heroes.Concat(mode.CreepRounds.Values.SelectMany(creeps => creeps).Select(creep => creep.Id)).All(content.Characters.ContainsKey), name,
            "a hero or creep in it does not exist");
        Expect(mode.Odds.Length == mode.HighestLevel, name, $"{mode.HighestLevel} levels need as many rows in ChessPickChance");
        Expect(mode.Odds.All(odds => odds.Sum() == 100_000_000), name, "the odds of each level must add up to 100000000");
        foreach (var (round, creeps) in mode.CreepRounds)
            Expect(creeps.All(creep => PieceRules.IsOnBoard(creep.X, creep.Y)) && creeps.DistinctBy(creep => (creep.X, creep.Y)).Count() == creeps.Length, name,
                $"the creeps of round {round} must stand on different cells of their half");
    }

    void Expect(bool holds, object row, string otherwise)
    {
        if (!holds) problems.Add($"{row}: {otherwise}.");
    }
}
