namespace Mirevo.Client.Config;

/// <summary>What players have and earn. Maps have the number of a round as text, or the length of a streak.</summary>
public class BattlePlayerConfig
{
    public int MaxHp, ShopContentNums, ShopRefreshCost, InitLevel, InitGold, GoldPerRound;
    public Dictionary<string, int> SpacialGoldPerRound = [];
    public int MaxGold, ExpPerRound, NoneCreepRoundWinningGold, ContinueWinningGold;
    public Dictionary<string, int> SpecialContinueWinningGold = [];
    public int ContinueLostGold;
    public Dictionary<string, int> SpacialContinueLostGold = [];
    public int BuyExpCost, BuyExpGainExp;
    public double InterestRate;
    public int MaxInterest, MaxHandCount = 8;
}
