namespace Mirevo.Client.Config;

/// <summary>Rules for all matches of a mode. Maps have the number of a round as text.</summary>
public class BattleCommon
{
    public BattleChessConfig Chess;
    public BattlePlayerConfig Player;

    /// <summary>Rounds against creeps.</summary>
    public Dictionary<string, List<RoundCreepConfigItem>> CreepConfig;

    public int MaxRound;

    /// <summary>How many equal pieces make one of the next star.</summary>
    public int ChessUpgradeNum;

    public bool DropEquip, EquipDropBasement;
    public Dictionary<string, double> EquipInhiretChance = [];

    // Milliseconds.
    public int WaitingPlayerTime, FirstRoundStartDelayTimeMs, RoundPrepareTime, MaxBattleTime, BeforBattleTime, EndBattleTime,
        BattleEndCheckTime;

    public int MinSurrenderRound, PoisonRound;
    public double PoisonRate;
    public int CustomRoomSurrenderRound, BuildFormationTime;
    public Dictionary<string, int> SpacialBuildFormationTime = [];
}
