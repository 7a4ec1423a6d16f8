/*
 * Counts a move to the shop as a sale, whether from the bench or the board.
 */
namespace Mirevo.Client.Battle;

/// <summary>A piece is sold.</summary>
public class SellChessListener : MoveListener
{
    protected override bool IsMeant(CommandMoveChessman.EMoveType move) =>
        move is CommandMoveChessman.EMoveType.HandToStore or CommandMoveChessman.EMoveType.BattleToStore;
}
