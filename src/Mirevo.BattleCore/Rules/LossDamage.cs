namespace Mirevo.BattleCore;

/// <summary>Hit points lost to enemy pieces and to creeps.</summary>
public readonly record struct LossDamage(int Pieces, int Creeps)
{
    public int Total => Pieces + Creeps;
}
