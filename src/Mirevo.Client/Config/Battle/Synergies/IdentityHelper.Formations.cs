namespace Mirevo.Client.Config;

public static partial class IdentityHelper
{
    static readonly chess_vec _chessVec = Forever(new chess_vec(0));
    static readonly ChessCharacter _chessCharacter = Forever(new ChessCharacter(0));

    /// <summary>An empty list of pieces for <see cref="Compute"/>, always the same one.</summary>
    internal static chess_vec NewFormation()
    {
        _chessVec.Clear();
        return _chessVec;
    }

    /// <summary>One more piece of the tables.</summary>
    internal static void Add(chess_vec pieces, uint id)
    {
        var piece = _chessCharacter;
        piece.id = id;
        pieces.Add(piece);
    }

    /// <summary>All synergies of pieces, active or not. Yours: dispose of it.</summary>
    internal static FormationResult Compute(chess_vec pieces)
    {
        var game = MatchRules.Game;
        return game.swigCPtr == 0
            ? MVClientExporterModule.compute_formation_default(ConfigManagerProcessor.s_ResourceHandle, pieces)
            : MVClientExporterModule.compute_formation(ConfigManagerProcessor.s_ResourceHandle, pieces, game._m_att,
                game.ChessBuffLvByChessLv, game.UselessOneForThreeRace);
    }

    static chess_vec PiecesOf(List<ChessCardRes>? cards)
    {
        var pieces = NewFormation();
        foreach (var card in cards ?? [])
            Add(pieces, (uint)card.SheetData.id);
        return pieces;
    }

    /// <summary>Kept on purpose, so that it doesn't count as forgotten.</summary>
    static chess_vec Forever(chess_vec vector)
    {
        SwigMemoryCounter.Instance.RemovePointer(vector.swigCPtr);
        return vector;
    }

    static ChessCharacter Forever(ChessCharacter piece)
    {
        SwigMemoryCounter.Instance.RemovePointer(piece.swigCPtr);
        return piece;
    }
}
