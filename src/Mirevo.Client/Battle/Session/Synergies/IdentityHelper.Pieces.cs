namespace Mirevo.Client.Battle;

public static partial class IdentityHelper
{
    static readonly chess_vec _chessVec = Forever(new chess_vec(0));
    static readonly ChessCharacter _chessCharacter = Forever(new ChessCharacter(0));

    /// <summary>All synergies of pieces in a match, active or not. Yours: dispose of it.</summary>
    /// <param name="cards">Pieces; those without one behind them don't count.</param>
    public static FormationResult GetIdentityGroupEffects(ReadOnlySpan<Entity> cards) => Compute(PiecesOf(cards, null));

    /// <inheritdoc cref="GetIdentityGroupEffects(ReadOnlySpan{Entity})"/>
    /// <param name="cardIDs">Gets the ids of the pieces that count.</param>
    public static FormationResult GetIdentityGroupEffects(ReadOnlySpan<Entity> cards, List<int> cardIDs) =>
        Compute(PiecesOf(cards, cardIDs));

    /// <inheritdoc cref="GetIdentityGroupEffects(ReadOnlySpan{Entity})"/>
    /// <param name="extraChessID">Counts as one more piece.</param>
    public static FormationResult GetIdentityGroupEffects(ReadOnlySpan<Entity> cards, uint extraChessID)
    {
        var pieces = PiecesOf(cards, null);
        Add(pieces, extraChessID);
        return Compute(pieces);
    }

    /// <inheritdoc cref="GetIdentityGroupEffects(ReadOnlySpan{Entity})"/>
    public static FormationResult GetIdentityGroupEffects(List<ChessCardData> cards)
    {
        _chessVec.Clear();
        foreach (var card in cards)
            if (BattleLogicHelper.CheckVail(card.CharacterData) && card.CharacterData.id == card.Res?.SheetData.id)
                _chessVec.Add(card.CharacterData);
        return Compute(_chessVec);
    }

    static chess_vec PiecesOf(ReadOnlySpan<Entity> cards, List<int>? cardIDs)
    {
        _chessVec.Clear();
        foreach (var entity in cards)
        {
            var piece = new UIChessData(entity);
            if (piece.chessPointer.swigCPtr == 0)
                continue;
            _chessVec.Add(piece.CharacterData);
            cardIDs?.Add(piece.Res!.SheetData.id);
        }
        return _chessVec;
    }

    static chess_vec PiecesOf(List<ChessCardRes>? cards)
    {
        _chessVec.Clear();
        foreach (var card in cards ?? [])
            Add(_chessVec, (uint)card.SheetData.id);
        return _chessVec;
    }

    static void Add(chess_vec pieces, uint id)
    {
        var piece = _chessCharacter;
        piece.id = id;
        pieces.Add(piece);
    }

    static FormationResult Compute(chess_vec pieces)
    {
        var game = BattleLogicHelper.GameData;
        return game.swigCPtr == 0
            ? MVClientExporterModule.compute_formation_default(ConfigManagerProcessor.s_ResourceHandle, pieces)
            : MVClientExporterModule.compute_formation(ConfigManagerProcessor.s_ResourceHandle, pieces, game._m_att,
                game.ChessBuffLvByChessLv, game.UselessOneForThreeRace);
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
