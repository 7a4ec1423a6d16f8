namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    /// <summary>What the player being watched has on the bench and the board, without the copies of a team mate's pieces.</summary>
    public static List<UIChessData> GetOwnPieces()
    {
        var pieces = new List<UIChessData>();
        foreach (var entity in BattleWorld.instance!.uiDataSystem.GetChessFromPlayer(-1,
            BattleMiddlewareDataSystem.ChessType.HAND_SHIFT | BattleMiddlewareDataSystem.ChessType.BOARD_SHIFT))
            if (new UIChessData(entity) is { IsNotNull: true, isTempChess: false, isShareTarget: false } piece)
                pieces.Add(piece);
        return pieces;
    }
}
