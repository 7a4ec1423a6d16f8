namespace Mirevo.Client.Battle;

/// <summary>What is seen and heard when an avatar comes to a board for a fight, or leaves it.</summary>
public class HostAndGuestSwitchEffectPerformer
{
    const uint EnterResID = 8888, LeaveResID = 9999;
    const float Size = 1.5f;

    public BattleChessPlayerPerformer? LockChessPlayer => BattleLogicHelper.LockPlayer?.battleAreaLogic.SelfChessPlayer;

    /// <summary>At the board of the player being watched, which is where one sees it.</summary>
    public BattleChessPlayerPerformer? EnemyChessPlayer => BattleLogicHelper.LockPlayer?.battleAreaLogic.EnemyChessPlayer;

    public bool IsHome => BattleLogicHelper.LockPlayer is { playerCPPCore.isCurrentHome: true };

    /// <param name="isHomeChessPlayer">The avatar of the player being watched, not the opponent's.</param>
    /// <param name="duration">Seconds.</param>
    public void CreateChessPlayerSwitchEffect(bool isHomeChessPlayer, bool isEnter, float duration)
    {
        if ((isHomeChessPlayer ? LockChessPlayer : EnemyChessPlayer) is { } avatar)
        {
            avatar.AddEffectRes(isEnter ? EnterResID : LeaveResID, new ChessmanPlayerEffectResMeta
            {
                Res = BattleLogicHelper.GetSwitchEffectRes(0, isEnter), PosMode = EffectPosMode.Attach,
                AttachPos = EffectAttachPos.Foot, Scale = Size,
            }, duration);
            avatar.Travel(isEnter);
        }
        AudioManager.PlayEffect(isEnter ? "Sound/UI:PairBattle_Enter" : "Sound/UI:PairBattle_Leave");
    }
}
