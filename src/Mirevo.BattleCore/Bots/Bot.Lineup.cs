namespace Mirevo.BattleCore;

public sealed partial class Bot
{
    // From the middle outwards.
    static readonly int[] columns = [3, 4, 2, 5, 1, 6, 0, 7];

    /// <summary>Where the chosen pieces should stand, strongest first.</summary>
    /// <param name="plan">0 is the best line-up that it finds, 1 the next best one, and so on.</param>
    public IReadOnlyList<(int Handle, int X, int Y)> Formation(int plan = 0)
    {
        var pieces = Pieces().ToList();
        var taken = new bool[self.Board.Length];
        for (var i = 0; i < taken.Length; i++) taken[i] = self.Board[i] is { IsShadow: true };

        var result = new List<(int, int, int)>();
        foreach (var id in Best(plan).OrderByDescending(judge.PieceValue).ThenBy(id => id))
        {
            // Of equal pieces the one that wears more fights.
            var piece = pieces.Where(piece => piece.Id == id).MaxBy(piece => piece.ItemCount)!;
            pieces.Remove(piece);
            var cell = FreeCell(content.Characters[id].PreferredRow, taken);
            taken[cell] = true;
            result.Add((piece.Handle, cell % PlayerState.BoardColumns, cell / PlayerState.BoardColumns));
        }
        return result;
    }

    static int FreeCell(int row, bool[] taken)
    {
        var way = row == 0 ? 1 : -1;
        for (var i = 0; ; i++)
        {
            var start = (row + way * i + PlayerState.BoardRows) % PlayerState.BoardRows * PlayerState.BoardColumns;
            foreach (var column in columns)
                if (!taken[start + column]) return start + column;
        }
    }

    /// <summary>Ids of the line-up: chosen one by one, then improved by single swaps.</summary>
    int[] Best(int plan)
    {
        var rest = Pieces().Select(piece => piece.Id).ToList();
        var lineup = new int[Math.Min(self.Level, rest.Count)];
        for (var count = 0; count < lineup.Length; count++)
        {
            var best = 0;
            var highest = -1L;
            for (var i = 0; i < rest.Count; i++)
            {
                lineup[count] = rest[i];
                var value = judge.Value(lineup.AsSpan(0, count + 1));
                if (value <= highest) continue;
                highest = value;
                best = i;
            }
            lineup[count] = rest[best];
            rest.RemoveAt(best);
        }
        for (var pass = 0; pass < 2; pass++) Swap(lineup, rest);
        return plan == 0 || rest.Count == 0 ? lineup : Alternative(lineup, rest, plan);
    }

    void Swap(int[] lineup, List<int> rest)
    {
        var worth = judge.Value(lineup);
        for (var i = 0; i < lineup.Length; i++)
        {
            for (var j = 0; j < rest.Count; j++)
            {
                (lineup[i], rest[j]) = (rest[j], lineup[i]);
                var value = judge.Value(lineup);
                if (value > worth) worth = value;
                else (lineup[i], rest[j]) = (rest[j], lineup[i]);
            }
        }
    }

    // The n-th best of all line-ups that differ from the best one in a single piece.
    int[] Alternative(int[] lineup, List<int> rest, int plan)
    {
        var others = new List<int[]>();
        for (var i = 0; i < lineup.Length; i++)
        {
            foreach (var id in rest.Distinct())
            {
                if (id == lineup[i]) continue;
                var other = (int[])lineup.Clone();
                other[i] = id;
                others.Add(other);
            }
        }
        return others.Count == 0 ? lineup : others.OrderByDescending(other => judge.Value(other)).ElementAt((plan - 1) % others.Count);
    }
}
