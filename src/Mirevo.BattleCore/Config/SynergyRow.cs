namespace Mirevo.BattleCore;

/// <summary>A race or class and what its members gain together.</summary>
public sealed class SynergyRow
{
    readonly Tier[] _tiers;

    public SynergyRow(ConfigSection row)
    {
        Id = row.Id;
        Name = row.Text("name");
        IsRace = row.Text("skill_category") == "RaceSkill";
        _tiers = new Tier[row.Int("buff_num")];
        for (var i = 0; i < _tiers.Length; i++)
        {
            // What is not named reaches the members.
            Enum.TryParse<SynergyScope>(row.Text($"buff_lv{i + 1}_target"), ignoreCase: true, out var scope);
            _tiers[i] = new Tier(row.Int($"alv{i + 1}_num"), row.Int($"buff_lv{i + 1}"), scope);
        }
    }

    public int Id { get; }

    public string Name { get; }

    public bool IsRace { get; }

    public IReadOnlyList<Tier> Tiers => _tiers;

    /// <summary>Tier that so many different members reach; 0 for none.</summary>
    public int TierOf(int members)
    {
        var tier = 0;
        while (tier < _tiers.Length && members >= _tiers[tier].Needs)
            tier++;
        return tier;
    }

    public readonly record struct Tier(int Needs, int BuffId, SynergyScope Scope);
}
