namespace Mirevo.BattleCore;

/// <summary>Something that flies from a unit to its target.</summary>
public sealed class ShotRow(ConfigSection row)
{
    public int Id { get; } = row.Id;

    /// <summary>Hundredths of a cell per second; 0 appears at the target.</summary>
    public int Speed { get; } = row.Int("move_speed");

    /// <summary>Milliseconds that one which appears at the target is seen there before it strikes.</summary>
    public int Delay { get; } = row.Scaled("spew_delay", 1000);

    /// <summary>Flies once and strikes everybody whom its effect is meant for. Others fly to each of them.</summary>
    public bool StrikesAll { get; } = row.Int("max_target") > 1;
}
