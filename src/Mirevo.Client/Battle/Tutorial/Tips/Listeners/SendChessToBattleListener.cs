namespace Mirevo.Client.Battle;

/// <summary>A piece goes onto the board.</summary>
public class SendChessToBattleListener : MoveListener
{
    protected override bool IsMeant(CommandMoveChessman.EMoveType move) => move is CommandMoveChessman.EMoveType.HandToBattle
        or CommandMoveChessman.EMoveType.StoreToBattle or CommandMoveChessman.EMoveType.CancelChessGiveToBattle;
}
