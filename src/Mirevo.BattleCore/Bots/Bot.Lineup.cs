namespace Mirevo.BattleCore;

public sealed partial class Bot
{
    // Line-ups that a strong player compares.
    const int Rehearsed = 14;

    // From the middle outwards, and from either corner.
    static readonly int[] _middle = [3, 4, 2, 5, 1, 6, 0, 7];
    static readonly int[] _left = [0, 1, 2, 3, 4, 5, 6, 7];
    static readonly int[] _right = [7, 6, 5, 4, 3, 2, 1, 0];

    readonly List<int> _pieceIds = [], _bestOf = [];
    JudgedPiece[]? _best;
    int _bestLevel;

    /// <summary>Where the chosen pieces should stand, strongest first.</summary>
    /// <param name="plan">0 is the best line-up that it finds, 1 the next best one, and so on.</param>
    public IReadOnlyList<(int Handle, int X, int Y)> Formation(int plan = 0) => Formation(plan, _middle);

    /// <summary>The formation that does best against this round's opponent; whoever does not rehearse takes the first.</summary>
    IReadOnlyList<(int Handle, int X, int Y)> BestFormation()
    {
        if (!Rehearses || !_rehearsal.IsPossible)
            return Formation();
        var formations = Enumerable.Range(0, Rehearsed).Select(plan => Formation(plan)).Append(Formation(0, _left))
            .Append(Formation(0, _right));
        return formations.MaxBy(_rehearsal.Try)!;
    }

    IReadOnlyList<(int Handle, int X, int Y)> Formation(int plan, int[] columns)
    {
        var pieces = Pieces().ToList();
        var taken = new bool[_self.Board.Length];
        for (var i = 0; i < taken.Length; i++)
            taken[i] = _self.Board[i] is { IsShadow: true };

        var result = new List<(int, int, int)>();
        foreach (var id in Best(plan).OrderByDescending(piece => piece.Value).ThenBy(piece => piece.Id).Select(piece => piece.Id))
        {
            // Of equal pieces the one that wears more fights.
            var piece = pieces.Where(piece => piece.Id == id).MaxBy(piece => piece.ItemCount)!;
            pieces.Remove(piece);
            var cell = FreeCell(_content.Characters[id].PreferredRow, columns, taken);
            taken[cell] = true;
            result.Add((piece.Handle, cell % PlayerState.BoardColumns, cell / PlayerState.BoardColumns));
        }
        return result;
    }

    static int FreeCell(int row, int[] columns, bool[] taken)
    {
        var way = row == 0 ? 1 : -1;
        for (var i = 0; ; i++)
        {
            var start = (row + way * i + PlayerState.BoardRows) % PlayerState.BoardRows * PlayerState.BoardColumns;
            foreach (var column in columns)
                if (!taken[start + column])
                    return start + column;
        }
    }

    /// <summary>The best line-up, or the n-th best one.</summary>
    JudgedPiece[] Best(int plan)
    {
        CollectPieces();
        if (plan > 0)
            return Choose(plan);
        // It is asked for again and again while little changes.
        if (_best is null || _bestLevel != _self.Level || !_bestOf.SequenceEqual(_pieceIds))
        {
            (_best, _bestLevel) = (Choose(0), _self.Level);
            _bestOf.Clear();
            _bestOf.AddRange(_pieceIds);
        }
        return [.. _best];
    }

    void CollectPieces()
    {
        _pieceIds.Clear();
        foreach (var piece in _self.Board)
            if (piece is { IsShadow: false })
                _pieceIds.Add(piece.Id);
        foreach (var piece in _self.Bench)
            if (piece is { IsShadow: false })
                _pieceIds.Add(piece.Id);
    }

    /// <summary>Chosen one by one, then improved by single swaps.</summary>
    JudgedPiece[] Choose(int plan)
    {
        var rest = _pieceIds.ConvertAll(_judge.Know);
        var lineup = new JudgedPiece[Math.Min(_self.Level, rest.Count)];
        _trial.Set([]);
        for (var count = 0; count < lineup.Length; count++)
        {
            var best = 0;
            var highest = -1L;
            for (var i = 0; i < rest.Count; i++)
            {
                _trial.Add(rest[i]);
                var value = _trial.Value;
                _trial.Remove(rest[i]);
                if (value <= highest)
                    continue;
                highest = value;
                best = i;
            }
            lineup[count] = rest[best];
            _trial.Add(rest[best]);
            rest.RemoveAt(best);
        }
        for (var pass = 0; pass < 2; pass++)
            Swap(lineup, rest);
        return plan == 0 || rest.Count == 0 ? lineup : Alternative(lineup, rest, plan);
    }

    void Swap(JudgedPiece[] lineup, List<JudgedPiece> rest)
    {
        var worth = _trial.Value;
        for (var i = 0; i < lineup.Length; i++)
        {
            for (var j = 0; j < rest.Count; j++)
            {
                _trial.Swap(lineup[i], rest[j]);
                if (_trial.Value > worth)
                {
                    worth = _trial.Value;
                    (lineup[i], rest[j]) = (rest[j], lineup[i]);
                }
                else
                    _trial.Swap(rest[j], lineup[i]);
            }
        }
    }

    // The n-th best of all line-ups that differ from the best one in a single piece.
    JudgedPiece[] Alternative(JudgedPiece[] lineup, List<JudgedPiece> rest, int plan)
    {
        var others = new List<(int Place, JudgedPiece Piece, long Value)>();
        for (var i = 0; i < lineup.Length; i++)
        {
            foreach (var piece in rest.Distinct())
            {
                if (piece == lineup[i])
                    continue;
                _trial.Swap(lineup[i], piece);
                others.Add((i, piece, _trial.Value));
                _trial.Swap(piece, lineup[i]);
            }
        }
        if (others.Count == 0)
            return lineup;
        var other = others.OrderByDescending(other => other.Value).ElementAt((plan - 1) % others.Count);
        lineup[other.Place] = other.Piece;
        return lineup;
    }
}
