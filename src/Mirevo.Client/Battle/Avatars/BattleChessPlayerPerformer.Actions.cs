namespace Mirevo.Client.Battle;

public sealed partial class BattleChessPlayerPerformer
{
    /// <summary>Milliseconds of standing until it shows off.</summary>
    const int IdleTime = 7000, PauseStep = 1000;

    /// <summary>Number of the avatar among the goods; 0 for none.</summary>
    int ChessPlayerCfgID => (int)(Player.Data.ChessPlayer?.ID ?? 0);

    IEnumerator<int> IdleAction()
    {
        yield return IdleTime;
        if (State != ChessPlayerState.Idle)
            yield break;
        if (CheckCpAnimationPlayState() is { } greeting)
        {
            Area.EnemyChessPlayer?.CallCpShowAction(ChessPlayerCfgID);
            _action.Start(CpShowAction(0, greeting.animation));
        }
        else
            _action.Start(Show(ChessPlayerState.IdleShow, AnimName_IdleShow));
    }

    IEnumerator<int> BattleStartAction() => Show(ChessPlayerState.Anim, AnimName_BattleStart);

    /// <summary>Plays a movement once. A walk or a pause that begins in the meantime stays.</summary>
    IEnumerator<int> Show(ChessPlayerState state, string movement)
    {
        State = state;
        SafePlayAnim(movement);
        yield return GetAnimLenth(movement);
        EndShow(state);
    }

    IEnumerator<int> CpShowAction(float delay, string cpAnmation)
    {
        State = ChessPlayerState.CpDelay;
        yield return (int)(delay * 1000);
        State = ChessPlayerState.CpShow;
        if (SafePlayCPAnim(cpAnmation, out var length))
            yield return length;
        EndShow(ChessPlayerState.CpShow);
    }

    IEnumerator<int> PauseMoveAction()
    {
        SafePlayAnim(AnimName_Idle);
        _curDir = -Vector2.UnitY;
        while (State == ChessPlayerState.PauseMove)
            yield return PauseStep;
    }

    void EndShow(ChessPlayerState state)
    {
        if (State != state)
            return;
        State = ChessPlayerState.Idle;
        SafePlayAnim(AnimName_Idle);
    }

    /// <summary>How it greets the opponent's avatar. Only on the board that is being watched.</summary>
    ActorCpCfg? CheckCpAnimationPlayState() =>
        Area.Visible && Player == BattleLogicHelper.LockPlayer && Area.EnemyChessPlayer is { } enemy
        && GreetingFor(enemy.ChessPlayerCfgID) is { } greeting ? greeting : null;

    void CallCpShowAction(int oppositeID)
    {
        if (State is ChessPlayerState.Idle or ChessPlayerState.IdleShow && GreetingFor(oppositeID) is { } greeting)
            _action.Start(CpShowAction(greeting.delay, greeting.animation));
    }

    ActorCpCfg? GreetingFor(int avatar) => Role?.Config?.FindCp(avatar) is { animation: not "" } greeting ? greeting : null;
}
