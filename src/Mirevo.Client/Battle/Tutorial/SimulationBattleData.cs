namespace Mirevo.Client.Battle;

/// <summary>A fight of the tutorial that always goes the same way.</summary>
public class SimulationBattleData
{
    public uint RoundCount;
    public int GoldValue;

    /// <summary>Milliseconds.</summary>
    public int BattleTotelTime = 3000;

    /// <summary>What the loser is hurt.</summary>
    public int DecHp = 1;
    public List<ChessmanFormation> ChessmanBattleFormation = [new() { CardEntityId = 1001300, X = 3, Y = 3 }];

    /// <summary>A piece and its cell.</summary>
    public class ChessmanFormation
    {
        public int X, Y;
        public uint CardEntityId;
    }
}
