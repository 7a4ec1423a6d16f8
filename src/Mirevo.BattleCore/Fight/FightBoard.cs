using System.Collections.Concurrent;

namespace Mirevo.BattleCore;

/// <summary>The 8 × 8 cells of a fight as bits: cell (x, y) is bit y × 8 + x.</summary>
struct FightBoard
{
    public const int None = -1;

    const ulong LeftColumn = 0x0101010101010101;
    const ulong RightColumn = LeftColumn << 7;

    // Straight on first, then slanting forward, sideways, back; as the home side sees it. The visitor's order is the same turned round.
    static readonly (int X, int Y)[] _directions = [(0, 1), (1, 1), (-1, 1), (1, 0), (-1, 0), (0, -1), (1, -1), (-1, -1)];

    static readonly ConcurrentDictionary<int, ulong[]> _reaches = [];

    static readonly int[] _roots = Roots(2 * 7 * 7);

    ulong _taken;

    public static int Distance2(int from, int to)
    {
        int x = (from & 7) - (to & 7), y = (from >> 3) - (to >> 3);
        return x * x + y * y;
    }

    /// <summary>Distance in hundredths of a cell.</summary>
    public static int Distance(int from, int to) => _roots[Distance2(from, to)];

    /// <summary>Steps of a king from one cell to another.</summary>
    public static int Rings(int from, int to) => Math.Max(Math.Abs((from & 7) - (to & 7)), Math.Abs((from >> 3) - (to >> 3)));

    /// <summary>For each cell, all cells within a range in hundredths of a cell.</summary>
    public static ulong[] Reach(int range) => _reaches.GetOrAdd(range, static range =>
    {
        var cells = new ulong[64];
        for (var from = 0; from < 64; from++)
            for (var to = 0; to < 64; to++)
                if (Distance2(from, to) * 10000 <= range * range)
                    cells[from] |= 1UL << to;
        return cells;
    });

    public readonly bool IsFree(int cell) => (_taken >> cell & 1) == 0;

    public void Take(int cell) => _taken |= 1UL << cell;

    public void Leave(int cell) => _taken &= ~(1UL << cell);

    /// <summary>First cell on a shortest way over free cells to one of the goals, or <see cref="None"/>.</summary>
    public readonly int StepTowards(int from, ulong goals, bool asVisitor)
    {
        var free = ~_taken;
        var around = Spread(1UL << from) & free;
        var wave = goals & free;
        var seen = wave;
        while (wave != 0)
        {
            var meeting = wave & around;
            if (meeting != 0)
                return First(from, meeting, asVisitor);
            wave = Spread(wave) & free & ~seen;
            seen |= wave;
        }
        return None;
    }

    /// <summary>Free cell nearest to another one, within a squared distance; ties go to the lowest cell.</summary>
    public readonly int FreeNear(int cell, int limit2)
    {
        var best = None;
        var bestDistance = limit2 + 1;
        for (var free = ~_taken; free != 0; free &= free - 1)
        {
            var candidate = BitOperations.TrailingZeroCount(free);
            var distance = Distance2(cell, candidate);
            if (distance >= bestDistance)
                continue;
            best = candidate;
            bestDistance = distance;
        }
        return best;
    }

    /// <summary>Where a piece comes to rest that is pushed away from another cell: pieces and the edge stop it.</summary>
    public readonly int Pushed(int cell, int from, int distance)
    {
        int dx = Math.Sign((cell & 7) - (from & 7)), dy = Math.Sign((cell >> 3) - (from >> 3));
        for (; distance > 0; distance--)
        {
            int x = (cell & 7) + dx, y = (cell >> 3) + dy;
            if (x is < 0 or > 7 || y is < 0 or > 7 || !IsFree(y * 8 + x))
                break;
            cell = y * 8 + x;
        }
        return cell;
    }

    static int[] Roots(int highest)
    {
        var result = new int[highest + 1];
        for (int square = 0, root = 0; square <= highest; square++)
        {
            while ((root + 1) * (root + 1) <= square * 10000)
                root++;
            result[square] = root;
        }
        return result;
    }

    static ulong Spread(ulong cells)
    {
        cells |= (cells & ~RightColumn) << 1 | (cells & ~LeftColumn) >> 1;
        return cells | cells << 8 | cells >> 8;
    }

    static int First(int from, ulong choices, bool asVisitor)
    {
        foreach (var (dx, dy) in _directions)
        {
            int x = (from & 7) + (asVisitor ? -dx : dx), y = (from >> 3) + (asVisitor ? -dy : dy);
            if (x is >= 0 and <= 7 && y is >= 0 and <= 7 && (choices >> (y * 8 + x) & 1) != 0)
                return y * 8 + x;
        }
        return None;
    }
}
