namespace Mirevo.Client.Battle;

/// <summary>So many of the player's pieces are on the board.</summary>
public class PiecesOnBoard : StateCheck
{
    public int Least = 1;

    public override bool IsMet => BattleLogicHelper.HostPlayer is { } host && host.GetBattleCardCount(false) >= Least;
}
