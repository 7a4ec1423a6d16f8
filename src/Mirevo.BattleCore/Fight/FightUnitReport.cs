namespace Mirevo.BattleCore;

/// <summary>What became of one unit.</summary>
/// <param name="Index">Place in its side's line-up.</param>
/// <param name="FellAt">Step in which it fell; 0 for who survived.</param>
/// <param name="X">Cell where it fell or stood last, on the whole board.</param>
public readonly record struct FightUnitReport(
    int Side, int Index, int Id, int Handle, bool Survived, int FellAt, int X, int Y, int Dealt, int Taken,
    int Healed, int Kills, int Casts);
