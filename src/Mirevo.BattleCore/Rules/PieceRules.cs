/*
 * Places, moves and removes a player's pieces on bench and board and holds the board to the
 * player's level. Put, Remove and Move write through the reference that At returns and then call
 * CheckLimit, which lists the surplus pieces in NeedRetrieve. Freeze works that list off at the
 * end of the build phase and may then fill free places from the bench.
 */
namespace Mirevo.BattleCore;

/// <summary>Places of pieces on bench and board.</summary>
sealed class PieceRules(MatchRules match)
{
    /// <summary>
    /// One counter for all players; only the order among one player's pieces matters.
    /// </summary>
    int _arrivals;

    MatchContent Content => match.Content;

    /// <summary>
    /// The board is stored row by row: with 7 columns, column 3 of row 2 is index 17. Any area but
    /// the board is read as the bench and nothing is checked, so callers must rule out shop cells
    /// and bad coordinates first.
    /// </summary>
    public static ref Piece? At(PlayerState player, Cell cell)
    {
        if (cell.Area == Area.Board)
            return ref player.Board[cell.Y * PlayerState.BoardColumns + cell.X];
        return ref player.Bench[cell.X];
    }

    public static bool IsOnBoard(int x, int y) => x is >= 0 and < PlayerState.BoardColumns && y is >= 0 and < PlayerState.BoardRows;

    public bool IsFree(PlayerState player, Cell cell) => cell.Area switch
    {
        Area.Board => IsOnBoard(cell.X, cell.Y) && At(player, cell) is null,
        Area.Bench => cell.X is >= 0 and < PlayerState.BenchSlots && At(player, cell) is null,
        _ => false,
    };

    public Cell FreeBenchSlot(PlayerState player)
    {
        var slot = Array.IndexOf(player.Bench, null);
        return slot < 0 ? Cell.None : Cell.Bench(slot);
    }

    /// <summary>Where automatic placement puts a piece: from its preferred row on, first free column.</summary>
    public Cell FreeBoardCell(PlayerState player, int id)
    {
        var start = Content.Characters[id].PreferredRow;
        var way = start == 0 ? 1 : -1;
        for (var i = 0; i < PlayerState.BoardRows; i++)
        {
            // From row 0 the search goes up, from any other row down and around: with 4 rows, a
            // start at 2 gives 2, 1, 0, 3. Adding BoardRows keeps the remainder from going
            // negative.
            var row = (start + way * i + PlayerState.BoardRows) % PlayerState.BoardRows;
            for (var column = 0; column < PlayerState.BoardColumns; column++)
                if (At(player, Cell.Board(column, row)) is null)
                    return Cell.Board(column, row);
        }
        return Cell.None;
    }

    /// <summary>
    /// Overwrites whatever stands in the cell, so the caller must pick a free one.
    /// </summary>
    public void Put(PlayerState player, Piece piece, Cell cell)
    {
        At(player, cell) = piece;
        if (cell.Area == Area.Board)
            piece.Arrival = ++_arrivals;
        CheckLimit(player);
    }

    public void Remove(PlayerState player, Piece piece)
    {
        // A shop cell must stop here, because At would take its X for a bench slot and clear that.
        if (player.Find(piece.Handle, out var cell) is null || cell.Area == Area.Shop)
            return;
        At(player, cell) = null;
        CheckLimit(player);
    }

    /// <summary>Moves a piece; one that stands there already changes places with it.</summary>
    public bool Move(PlayerState player, int handle, Cell to)
    {
        // All checks come before the first write, so a refused move changes nothing. Moves within
        // the bench are allowed in every phase.
        var piece = player.Find(handle, out var from);
        if (piece is null || from.Area == Area.Shop || from == to)
            return false;
        if (to.Area == Area.Board ? !IsOnBoard(to.X, to.Y) : to.X is < 0 or >= PlayerState.BenchSlots)
            return false;
        if ((from.Area == Area.Board || to.Area == Area.Board) && !match.CanTouchBoard)
            return false;

        var other = At(player, to);
        // A shared copy lives on the board only.
        if (piece.IsShadow && to.Area == Area.Bench || other is { IsShadow: true } && from.Area == Area.Bench)
            return false;

        At(player, to) = piece;
        At(player, from) = other;
        // In a swap between bench and board, the piece that enters the board becomes the latest
        // arrival. Moves within the board keep the old order.
        if (from.Area != to.Area)
            (to.Area == Area.Board ? piece : other ?? piece).Arrival = ++_arrivals;
        CheckLimit(player);
        match.Tell(HappeningKind.PieceMoved, player, piece.Handle);
        if (other is not null)
            match.Tell(HappeningKind.PieceMoved, player, other.Handle);
        return true;
    }

    /// <summary>Lists the board pieces that are too many for the player's level.</summary>
    public void CheckLimit(PlayerState player)
    {
        var over = OwnOnBoard(player) - player.Level;
        if (over <= 0 && player.NeedRetrieve.Count == 0)
            return;
        player.NeedRetrieve.Clear();
        if (over <= 0)
            return;
        // The latest arrivals have to go first: at level 5 with 7 own pieces, the last two are
        // listed. Shared copies don't count.
        var latest = player.Board.OfType<Piece>().Where(piece => !piece.IsShadow).OrderByDescending(piece => piece.Arrival);
        player.NeedRetrieve.AddRange(latest.Take(over).Select(piece => piece.Handle));
    }

    /// <summary>The end of the build phase: what is too many leaves the board, and free places are filled if the player wants it.</summary>
    public void Freeze(PlayerState player)
    {
        // Iterates over a copy because Move calls CheckLimit, which rewrites NeedRetrieve during
        // the loop.
        foreach (var handle in player.NeedRetrieve.ToArray())
        {
            var piece = player.Find(handle, out _)!;
            var slot = FreeBenchSlot(player);
            if (slot == Cell.None)
                match.Shops.Sell(player, piece);
            else
                Move(player, handle, slot);
        }
        if (player.AutoFormation)
            FillBoard(player);
    }

    static int OwnOnBoard(PlayerState player)
    {
        var count = 0;
        foreach (var piece in player.Board)
            count += piece is { IsShadow: false } ? 1 : 0;
        return count;
    }

    void FillBoard(PlayerState player)
    {
        for (var free = player.Level - OwnOnBoard(player); free > 0; free--)
        {
            // Each move takes the best piece off the bench, so the next turn finds the next best.
            var best = player.Bench.Where(piece => piece is not null).MaxBy(piece => PieceValue.Of(Content.Characters[piece!.Id]));
            if (best is null)
                return;
            Move(player, best.Handle, FreeBoardCell(player, best.Id));
        }
    }
}
