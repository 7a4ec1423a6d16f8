namespace Mirevo.BattleCore;

/// <summary>How a fight ended.</summary>
public sealed class FightResult
{
    /// <summary>0 home, 1 visitor, −1 none.</summary>
    public int Winner { get; init; }

    /// <summary>Time ran out while both sides stood.</summary>
    public bool IsTimeOut { get; init; }

    public int Steps { get; init; }

    /// <summary>Every piece and creep that was there from the start, home side first, each side in line-up order.</summary>
    public required FightUnitReport[] Units { get; init; }

    public IEnumerable<FightUnitReport> Survivors(int side) => Units.Where(unit => unit.Side == side && unit.Survived);
}
