namespace Mirevo.Client.Config;

/// <summary>How long the computer takes its time when it plays for somebody. In milliseconds.</summary>
public class BattleTrustConfig
{
    public int BuyChessPhaseWaitTime = 5000, BattleArrayChangePhaseWaitTime = 3000, PlayerLeaveGameOfflineTime = 5000;
}
