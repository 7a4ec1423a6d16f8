namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    /// <summary>What a player has on the bench and the board, without the copies of a team mate's pieces.</summary>
    /// <param name="player">Null for the one being watched.</param>
    public static List<UIChessData> GetOwnPieces(ChessPlayerBridge? player = null)
    {
        var pieces = new List<UIChessData>();
        foreach (var entity in BattleWorld.instance!.uiDataSystem.GetChessFromPlayer((int?)player?.ID ?? -1,
            BattleMiddlewareDataSystem.ChessType.HAND_SHIFT | BattleMiddlewareDataSystem.ChessType.BOARD_SHIFT))
            if (new UIChessData(entity) is { IsNotNull: true, isTempChess: false, isShareTarget: false } piece)
                pieces.Add(piece);
        return pieces;
    }
}
