/*
 * Searches a grid in the manner of A*, asking the callback about obstacles during the search, so
 * one instance stays usable while the occupants move. FindWay keeps the lowest known cost and the
 * predecessor of each cell it reaches, and Trace follows the predecessors back from the end.
 */
namespace Mirevo.Client.Debug;

/// <summary>Finds short ways over a board. A step aside costs 10, a diagonal one 14, also past occupied corners.</summary>
public sealed class FindWayGrid(int width, int height, Func<int, int, bool> isObstacle)
{
    const int Straight = 10, Diagonal = 14;

    public static int GetDistance((int X, int Y) a, (int X, int Y) b)
    {
        // From (0, 0) to (3, 1) one diagonal step and two straight ones are needed: 14 + 20 = 34.
        var (x, y) = (Math.Abs(a.X - b.X), Math.Abs(a.Y - b.Y));
        return Diagonal * Math.Min(x, y) + Straight * Math.Abs(x - y);
    }

    /// <returns>The cells behind the start, up to the end, which may be occupied. Null if there is no way.</returns>
    public List<(int X, int Y)>? FindWay((int X, int Y) start, (int X, int Y) end)
    {
        var costs = new Dictionary<(int X, int Y), int> { [start] = 0 };
        var before = new Dictionary<(int X, int Y), (int X, int Y)>();
        // Sorted by cost so far plus estimated rest; among equals the cell nearer to the end comes
        // first, then the one with the lower count at queueing.
        var open = new PriorityQueue<(int X, int Y), (int Whole, int Left, int Order)>();
        open.Enqueue(start, default);
        while (open.TryDequeue(out var cell, out _))
        {
            // If start and end are the same, the result is an empty list, not null.
            if (cell == end)
                return Trace(before, start, end);
            foreach (var next in Neighbours(cell))
            {
                var cost = costs[cell] + GetDistance(cell, next);
                // The end passes even when occupied, because a hero looks for the cell its target
                // stands on. A cell reached more cheaply is queued a second time; its older entry
                // does no harm, as costs already holds the better value.
                if (next != end && isObstacle(next.X, next.Y) || costs.TryGetValue(next, out var known) && known <= cost)
                    continue;
                (costs[next], before[next]) = (cost, cell);
                var rest = GetDistance(next, end);
                open.Enqueue(next, (cost + rest, rest, before.Count));
            }
        }
        return null;
    }

    static List<(int X, int Y)> Trace(Dictionary<(int X, int Y), (int X, int Y)> before, (int X, int Y) start, (int X, int Y) end)
    {
        var way = new List<(int X, int Y)>();
        for (var cell = end; cell != start; cell = before[cell])
            way.Add(cell);
        way.Reverse();
        return way;
    }

    IEnumerable<(int X, int Y)> Neighbours((int X, int Y) cell)
    {
        for (var x = Math.Max(0, cell.X - 1); x <= Math.Min(width - 1, cell.X + 1); x++)
            for (var y = Math.Max(0, cell.Y - 1); y <= Math.Min(height - 1, cell.Y + 1); y++)
                if ((x, y) != cell)
                    yield return (x, y);
    }
}
