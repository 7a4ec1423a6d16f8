namespace Mirevo.BattleCore;

/// <summary>A change that a unit carries, for a time or for the whole fight.</summary>
public sealed class BuffRow(ConfigSection row)
{
    public int Id { get; } = row.Id;

    public string Name { get; } = row.Text("name");

    /// <summary>The carrier can neither move nor act.</summary>
    public bool Dazes { get; } = row.Bool("dizziness");

    /// <summary>Nobody aims at the carrier.</summary>
    public bool Hides { get; } = row.Bool("hides");

    /// <summary>Only that of a synergy counts.</summary>
    public Gift Gift { get; } = new(row);

    public ModSet Mods { get; } = ModSet.Parse(row.Text("mods"));
}
