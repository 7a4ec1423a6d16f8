namespace Mirevo.Client.Battle;

/// <summary>What a piece has done in a fight.</summary>
public class BattlePlayerChessmanStat
{
    public uint ChessId;
    public long TotalDamage, TotalSuffer, PhysicalDamage, MagicalDamage, SkillDamage, BaseDamage;
}
