namespace Mirevo.BattleCore;

/// <summary>A buff that a unit carries for a time.</summary>
sealed class ActiveBuff(int number, BuffRow row, FightUnit carrier)
{
    public int Number { get; } = number;

    public BuffRow Row { get; } = row;

    public FightUnit Carrier { get; } = carrier;

    public int End { get; set; }

    /// <summary>How often it was applied.</summary>
    public int Count { get; set; } = 1;
}
