namespace Mirevo.Client.Battle;

/// <summary>So many of the player's pieces are on the board, or the bench is empty: whoever missed a lesson has fewer.</summary>
public class PiecesOnBoard : StateCheck
{
    public int Least = 1;

    public override bool IsMet =>
        BattleLogicHelper.HostPlayer is { } host && (host.GetBattleCardCount(false) >= Least || host.GetHandCardCount() == 0);
}
