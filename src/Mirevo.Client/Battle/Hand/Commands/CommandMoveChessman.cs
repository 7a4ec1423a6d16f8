namespace Mirevo.Client.Battle;

public class CommandMoveChessman
{
    /// <summary>Ways of a piece. Hand is the bench, battle the board, store the shop and the place where pieces are sold.</summary>
    public enum EMoveType
    {
        None,
        HandToBattle,
        BattleToBattle,
        BattleToHand,
        HandToStore,
        BattleToStore,
        StoreToHand,
        StoreToBattle,
        HandToHand,
        HandAssembly,
        StoreAssembly,
        HandGive,
        BattleGive,
        ShopGive,
        HandAccept,
        BattleAccept,
        CancelChessGiveToHand,
        CancelChessGiveToBattle,
        CancelChessGiveToStore,
        ChessmanBack,
        ChessmanAskFor,
        HandChessmanGiveOwnCost,
        BattleChessmanGiveOwnCost,
        HandToShare,
        BattleToShare,
        ShopToShare,
        RemoveShare,
    }
}
