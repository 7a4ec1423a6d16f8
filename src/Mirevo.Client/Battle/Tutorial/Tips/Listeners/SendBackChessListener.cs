namespace Mirevo.Client.Battle;

/// <summary>A piece goes back to the bench.</summary>
public class SendBackChessListener : MoveListener
{
    protected override bool IsMeant(CommandMoveChessman.EMoveType move) => move == CommandMoveChessman.EMoveType.BattleToHand;
}
