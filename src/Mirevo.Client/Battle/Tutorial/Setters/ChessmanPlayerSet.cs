namespace Mirevo.Client.Battle;

/// <summary>Puts the own avatar back to its place, and may keep it there.</summary>
public class ChessmanPlayerSet : DateSet
{
    public bool IsForbiddenMove, IsPauseMove;

    protected override void Apply()
    {
        if (BattleLogicHelper.HostPlayer?.battleAreaLogic?.SelfChessPlayer is not { } avatar)
            return;
        if (IsPauseMove)
            avatar.PauseMove(true);
        avatar.IsForbiddenMove = IsForbiddenMove;
        avatar.ActionMoveType(CommandMoveChessPlayer.EMoveType.Flash, avatar.DefaultPos);
    }
}
