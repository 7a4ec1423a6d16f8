namespace Mirevo.BattleCore;

/// <summary>Something that flies from a unit to its target.</summary>
public sealed class ShotRow(ConfigSection row)
{
    public int Id { get; } = row.Id;

    /// <summary>Hundredths of a cell per second; 0 appears at the target.</summary>
    public int Speed { get; } = row.Int("move_speed");
}
