namespace Mirevo.Client.Battle;

/// <summary>The synergies of pieces in a match.</summary>
public static class BoardSynergies
{
    extension(IdentityHelper)
    {
        /// <summary>All synergies of pieces in a match, active or not. Yours: dispose of it.</summary>
        /// <param name="cards">Pieces; those without one behind them don't count.</param>
        public static FormationResult GetIdentityGroupEffects(ReadOnlySpan<Entity> cards) => IdentityHelper.Compute(PiecesOf(cards, null));

        /// <inheritdoc cref="GetIdentityGroupEffects(ReadOnlySpan{Entity})"/>
        /// <param name="cardIDs">Gets the ids of the pieces that count.</param>
        public static FormationResult GetIdentityGroupEffects(ReadOnlySpan<Entity> cards, List<int> cardIDs) =>
            IdentityHelper.Compute(PiecesOf(cards, cardIDs));

        /// <inheritdoc cref="GetIdentityGroupEffects(ReadOnlySpan{Entity})"/>
        /// <param name="extraChessID">Counts as one more piece.</param>
        public static FormationResult GetIdentityGroupEffects(ReadOnlySpan<Entity> cards, uint extraChessID)
        {
            var pieces = PiecesOf(cards, null);
            IdentityHelper.Add(pieces, extraChessID);
            return IdentityHelper.Compute(pieces);
        }

        /// <inheritdoc cref="GetIdentityGroupEffects(ReadOnlySpan{Entity})"/>
        public static FormationResult GetIdentityGroupEffects(List<ChessCardData> cards)
        {
            var pieces = IdentityHelper.NewFormation();
            foreach (var card in cards)
                if (BattleLogicHelper.CheckVail(card.CharacterData) && card.CharacterData.id == card.Res?.SheetData.id)
                    pieces.Add(card.CharacterData);
            return IdentityHelper.Compute(pieces);
        }
    }

    static chess_vec PiecesOf(ReadOnlySpan<Entity> cards, List<int>? cardIDs)
    {
        var pieces = IdentityHelper.NewFormation();
        foreach (var entity in cards)
        {
            var piece = new UIChessData(entity);
            if (piece.chessPointer.swigCPtr == 0)
                continue;
            pieces.Add(piece.CharacterData);
            cardIDs?.Add(piece.Res!.SheetData.id);
        }
        return pieces;
    }
}
