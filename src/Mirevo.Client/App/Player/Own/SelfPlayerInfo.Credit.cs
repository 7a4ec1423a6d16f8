namespace Mirevo.Client.App;

/// <summary>Players with a low credit score can't chat. The first rule is for everyone, the others for players of low level.</summary>
public partial class SelfPlayerInfo
{
    public static uint CreditScore { get; set; }

    /// <summary>Whether each rule allows the player to chat. False until the server has sent the rules.</summary>
    public static bool CreditScoreLimit_1 { get; set; }
    public static bool CreditScoreLimit_2 { get; set; }
    public static bool CreditScoreLimit_3 { get; set; }

    public static CreditCfgItem? CreditScoreLimitConfig_1 { get; set; }
    public static CreditCfgItem? CreditScoreLimitConfig_2 { get; set; }
    public static CreditCfgItem? CreditScoreLimitConfig_3 { get; set; }

    [CsTcpMsgCallback(CSMsgID.NtfCreditScore)]
    void NtfCreditScore(CSNtfCreditScore credit)
    {
        CreditScore = credit.Score;
        CreditScoreLimit_1 = CreditScoreLimit_2 = CreditScoreLimit_3 = true;
        var (first, second, third) = (RuleOf(1), RuleOf(2), RuleOf(3));
        (CreditScoreLimitConfig_1, CreditScoreLimitConfig_2, CreditScoreLimitConfig_3) = (first, second, third);
        if (first == null || second == null || third == null)
            return;

        long score = credit.Score, level = PlayerInfo.Level;
        if (score >= first.ThresholdLo && score <= first.ThresholdHi)
            CreditScoreLimit_1 = false;
        else if (score >= second.ThresholdLo && score <= second.ThresholdHi && level < second.LimitLv)
            CreditScoreLimit_2 = false;
        else if (score >= third.ThresholdLo && level < third.LimitLv)
            CreditScoreLimit_3 = false;

        CreditCfgItem? RuleOf(int id) => credit.Config.LastOrDefault(rule => rule.ActId == id);
    }
}
