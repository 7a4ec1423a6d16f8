namespace Mirevo.Client.Battle;

/// <summary>The own avatar, which stands still meanwhile.</summary>
public class FollowChessmanPlayer : BaseFollow
{
    static BattleChessPlayerPerformer? Avatar => BattleLogicHelper.HostPlayer?.battleAreaLogic?.SelfChessPlayer;

    protected override Node? FindTarget()
    {
        Avatar?.PauseMove(true);
        return Avatar?.GetRootTransform();
    }

    protected override Node? FigureOf(Node target) => target;

    protected override void FollowOver() => Avatar?.PauseMove(false);
}
