/*
 * Plain settings whose initializers are the values a new instance starts with; a field without one
 * starts at zero or null.
 */
namespace Mirevo.Client.Config;

/// <summary>
/// A mode as the battle settings describe it. Matches follow <see cref="BattleModeConfig"/> instead. Amounts with a long are in
/// <see cref="FixedMath"/>.
/// </summary>
public class BattleModeConfigBase
{
    public string BattleTitle;
    public uint Id;
    public PVPMODE[] Modes = [];
    public BattleMode BattleModelType = BattleMode.Mirevo;
    public TeamBattleModelFunction TeamModelFuntion = new();
    /// <summary>
    /// Null until it is filled, unlike TeamModelFuntion, which starts with an instance.
    /// </summary>
    public BattleModelUIConfig UIMenuCfg;
    [FixedNumber] public long BattleArtSpace = 11 * FixedMath.One;
    /// <summary>
    /// Units differ within this list: 5 in MaxBattleTimeSec is five seconds, while 3000 in the
    /// fields ending in Ms is three.
    /// </summary>
    public int FirstRoundStartDelayTimeMs = 3000, RoundStartDelayTimeMs = 3000, MaxBattleTimeSec = 5, BattleStartDelayTimeMs = 3000,
        BattleEndCheckTimeMs = 2000, BattleEndWaitTimeMs = 3000;
    public int SurrenderRound = 5, LoseHpRound = 51, LoseHpInitVal = 1, LoseHpIncVal = 1;
    public int GiveUpWaitTimeMs = 45000, OfflineWaitTimeMs = 45000, GiveUpCDRound = 10, CustomGiveUpCDRound;
    public RoundWildChessmanConfig[] RoundWildChessmans = [];
    public int ShopCardCount = 5, ShopRefreshCost = 2, PlayerCount = 8;
    public BattlePlayerLvlInfo[] PlayerLvlInfos = [];
    public int LearningCostGold = 5, LearningGainExp = 4;
    /// <summary>
    /// A tenth in fixed point; the division is between whole numbers, so a remainder would be
    /// dropped.
    /// </summary>
    [FixedNumber] public long GoldInterestRate = FixedMath.One / 10;
    public int GoldInterestMaxVal = 5, MaxCardInHand = 8, MaxCardInShare = 2, MaxCardInGive = 1;
}
