namespace Mirevo.Client.Battle;

/// <summary>There are pieces on the bench and on the board, or there are none.</summary>
public class CheckExitChessman : StateCheck
{
    public bool inHand, inBattle;

    public override bool IsMet =>
        BattleLogicHelper.HostPlayer is { } host && host.GetHandCardCount() > 0 == inHand && host.GetBattleCardCount(false) > 0 == inBattle;
}
