namespace Mirevo.BattleCore;

/// <summary>
/// Questions that the rules, the computer players and the clients' windows all ask. One answer for all, so that no window promises
/// what the rules refuse.
/// </summary>
public static class RuleFunctions
{
    /// <summary>Share of physical damage that armour blocks, in ten-thousandths. Negative armour adds damage.</summary>
    /// <param name="armour">In hundredths.</param>
    public static int ArmourShare(int armour) =>
        Math.Clamp((int)(52L * armour * 10000 / (90000 + 48L * Math.Abs(armour))), -10000, 9000);

    /// <param name="changed">What differs in this match, by piece id.</param>
    public static Kinship KinshipOf(CharacterRow row, IReadOnlyDictionary<int, Kinship>? changed) =>
        changed is not null && changed.TryGetValue(row.Id, out var kinship) ? kinship : row.Kinship;

    /// <summary>Races and classes of a set of pieces with the tiers they reach, by id. Copies of one hero count once.</summary>
    /// <param name="triples">Heroes that count as three members, by race.</param>
    public static List<SynergyCount> Synergies(
        MatchContent content, ReadOnlySpan<int> ids,
        IReadOnlyDictionary<int, Kinship>? kinships = null, IReadOnlyDictionary<int, int[]>? triples = null)
    {
        Span<int> members = stackalloc int[content.SynergiesInOrder.Length];
        CountMembers(content, ids, members, kinships, triples);
        var result = new List<SynergyCount>();
        for (var i = 0; i < members.Length; i++)
        {
            var synergy = content.SynergiesInOrder[i];
            if (members[i] > 0)
                result.Add(new SynergyCount(synergy.Id, members[i], synergy.TierOf(members[i])));
        }
        return result;
    }

    /// <summary>The same count into a buffer that goes with <see cref="MatchContent.SynergiesInOrder"/>.</summary>
    public static void CountMembers(
        MatchContent content, ReadOnlySpan<int> ids, Span<int> members,
        IReadOnlyDictionary<int, Kinship>? kinships = null, IReadOnlyDictionary<int, int[]>? triples = null)
    {
        members.Clear();
        Span<int> heroes = stackalloc int[ids.Length];
        for (var i = 0; i < ids.Length; i++)
        {
            var row = content.Characters[ids[i]];
            heroes[i] = row.BaseId;
            if (heroes[..i].Contains(row.BaseId))
                continue;

            var kinship = KinshipOf(row, kinships);
            Count(kinship.Race1, members);
            Count(kinship.Race2, members);
            Count(kinship.Class, members);

            void Count(int synergyId, Span<int> members)
            {
                var index = content.SynergyIndex(synergyId);
                if (index < 0)
                    return;
                members[index] += triples?.GetValueOrDefault(synergyId)?.Contains(row.BaseId) == true ? 3 : 1;
            }
        }
    }

    /// <summary>The tiers that are reached, with what they do.</summary>
    public static IEnumerable<LineupBuff> Active(MatchContent content, IEnumerable<SynergyCount> synergies) =>
        from synergy in synergies
        where synergy.Tier > 0
        select new LineupBuff(synergy.SynergyId, synergy.Tier, content.Synergies[synergy.SynergyId].Tiers[synergy.Tier - 1].Scope);

    /// <summary>Pieces that belong together for a star-up, in order of their first piece. The highest star has no group.</summary>
    public static List<UpgradeGroup> Upgrades(MatchContent content, IEnumerable<(int Id, int Handle)> pieces, int copies)
    {
        var groups = new OrderedDictionary<int, List<int>>();
        foreach (var (id, handle) in pieces)
        {
            if (!content.Characters.TryGetValue(id, out var row) || row.Star >= row.MaxStar || row.Kind != CharacterKind.Hero)
                continue;
            if (!groups.TryGetValue(id, out var handles))
                groups.Add(id, handles = []);
            handles.Add(handle);
        }
        return [.. groups.Select(group => new UpgradeGroup(group.Key, [.. group.Value], copies))];
    }

    /// <summary>What can be crafted from some items, by id of the result, with the items that each would use.</summary>
    public static List<Recipe> Recipes(MatchContent content, ReadOnlySpan<Item> items)
    {
        var result = new List<Recipe>();
        Span<bool> used = stackalloc bool[items.Length];
        foreach (var target in Results(content, items))
        {
            used.Clear();
            var handles = new int[target.Materials.Length];
            var found = 0;
            foreach (var material in target.Materials)
            {
                for (var i = 0; i < items.Length; i++)
                {
                    if (used[i] || items[i].IsEmpty || items[i].Id != material)
                        continue;
                    used[i] = true;
                    handles[found++] = items[i].Handle;
                    break;
                }
            }
            if (found == handles.Length)
                result.Add(new Recipe(target.Id, handles));
        }
        return result;
    }

    /// <summary>The items that some items were made of; basic ones stay.</summary>
    public static List<int> Materials(MatchContent content, IEnumerable<int> itemIds) =>
        [.. itemIds.SelectMany(id => content.Equipment.TryGetValue(id, out var row) && row.Materials.Length > 0 ? row.Materials : [id])];

    /// <summary>A piece's values with the items it wears, outside a fight.</summary>
    public static (UnitAttributes Values, int Mana) Attributes(MatchContent content, int pieceId, ReadOnlySpan<int> itemIds)
    {
        var row = content.Characters[pieceId];
        var unit = new FightUnit(0, 0, row, content.Skills[row.AttackId], null);
        foreach (var id in itemIds)
        {
            if (!content.Equipment.TryGetValue(id, out var item))
                continue;
            foreach (var buff in item.BuffIds)
                unit.Mods.Add(content.Buffs[buff].Mods);
        }
        unit.Refresh(manaFactor: 1);
        return (unit.Attributes, unit.ManaAtStart / 100);
    }

    /// <summary>Hit points that a player loses to the enemy pieces left standing.</summary>
    public static LossDamage DamageOf(MatchContent content, IEnumerable<int> survivors, int round)
    {
        int pieces = 0, creeps = 0;
        foreach (var id in survivors)
        {
            var row = content.Characters[id];
            if (row.Kind == CharacterKind.Hero)
                pieces += row.Price / 3 + 1;
            else if (row.Kind == CharacterKind.Creep)
                creeps += content.CreepDamage;
        }
        if (pieces > 0)
            pieces = Math.Min(content.MostDamage, pieces + content.StageDamage.At(round));
        return new LossDamage(pieces, Math.Min(content.MostCreepDamage, creeps));
    }

    static IEnumerable<EquipmentRow> Results(MatchContent content, ReadOnlySpan<Item> items)
    {
        var ids = new SortedSet<int>();
        foreach (var item in items)
            if (!item.IsEmpty && content.Equipment.TryGetValue(item.Id, out var row))
                ids.UnionWith(row.Results);
        return ids.Select(id => content.Equipment[id]);
    }
}
