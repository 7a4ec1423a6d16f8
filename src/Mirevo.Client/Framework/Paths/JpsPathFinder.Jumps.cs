/*
 * Expands a node by jumping over cells where no turn is needed. ExpandPath picks directions from
 * the one in which the node was reached, Jump scans each for a turning point and prices it, and
 * ProcessNode opens or improves the node there. The scans check no bounds, so blocked cells must
 * enclose the area.
 */
using static Mirevo.Client.Framework.GridSteps;

namespace Mirevo.Client.Framework;

public partial class JpsPathFinder
{
    /// <returns>Number of cells to the next possible turning point, or -1 if there is none in this direction.</returns>
    int FindJumpPoint(int x, int y, int dx, int dy) => dx * dy != 0 ? FindJumpPointLean(x, y, dx, dy) : FindJumpPointStreight(x, y, dx, dy);

    /// <summary>
    /// Stops at the goal or beside a blocked cell, where a turn may be needed. Needs a direction
    /// other than (0, 0), or it would stay on its cell.
    /// </summary>
    int FindJumpPointStreight(int x, int y, int dx, int dy)
    {
        for (var step = 1; ; step++)
        {
            x += dx;
            y += dy;
            if (!_pathTable[x, y])
                return -1;
            if (x == _ex && y == _ey || !_pathTable[x - dy, y + dx] || !_pathTable[x + dy, y - dx])
                return step;
        }
    }

    int FindJumpPointLean(int x, int y, int dx, int dy)
    {
        for (var step = 1; ; step++)
        {
            // Read before moving: these are the two cells that the diagonal step passes between.
            // One may be blocked, but not both.
            var isFreeBesideX = _pathTable[x, y + dy];
            var isFreeBesideY = _pathTable[x + dx, y];
            x += dx;
            y += dy;
            if (!_pathTable[x, y] || !isFreeBesideX && !isFreeBesideY)
                return -1;
            // Also stops where a straight scan along either half finds something, so that
            // ExpandPathLean can turn there.
            if (x == _ex && y == _ey || !isFreeBesideX || !isFreeBesideY
                || FindJumpPointStreight(x, y, 0, dy) > 0 || FindJumpPointStreight(x, y, dx, 0) > 0)
                return step;
        }
    }

    void ExpandPath(SearchNode node)
    {
        if (node.DirX * node.DirY != 0)
            ExpandPathLean(node);
        else
            ExpandPathStreight(node);
    }

    void ExpandPathStreight(SearchNode node)
    {
        var (dx, dy) = (node.DirX, node.DirY);
        Jump(node, dx, dy);
        // Moving by (1, 0) with (x, y + 1) blocked, this adds the diagonal (1, 1) around the
        // obstacle.
        if (!_pathTable[node.X - dy, node.Y + dx])
            Jump(node, dx - dy, dx + dy);
        if (!_pathTable[node.X + dy, node.Y - dx])
            Jump(node, dx + dy, dy - dx);
    }

    void ExpandPathLean(SearchNode node)
    {
        var (dx, dy) = (node.DirX, node.DirY);
        // The two straight halves of the diagonal: for (1, 1) they are (0, 1) and (1, 0).
        var (ax, ay) = ((dx - dy) / 2, (dx + dy) / 2);
        var (bx, by) = ((dx + dy) / 2, (dy - dx) / 2);
        Jump(node, dx, dy);
        Jump(node, ax, ay);
        Jump(node, bx, by);
        // For (1, 1), a blocked (x - 1, y) adds (-1, 1), and below, a blocked (x, y - 1) adds (1,
        // -1).
        if (!_pathTable[node.X - ay, node.Y + ax])
            Jump(node, -dy, dx);
        if (!_pathTable[node.X + by, node.Y - bx])
            Jump(node, dy, -dx);
    }

    void Jump(SearchNode node, int dx, int dy)
    {
        var step = FindJumpPoint(node.X, node.Y, dx, dy);
        if (step <= 0)
            return;
        var isTurn = dx != node.DirX || dy != node.DirY;
        // The extra 1 for a turn favours the straighter of two equally long ways: three diagonal
        // cells after a turn cost 43.
        var cost = step * (dx * dy == 0 ? Straight : Diagonal) + (isTurn ? 1 : 0);
        ProcessNode(node, dx, dy, step, cost);
    }

    void ProcessNode(SearchNode node, int dx, int dy, int step, int cost)
    {
        var (x, y) = (node.X + dx * step, node.Y + dy * step);
        var alreadyCost = node.AlreadyCost + cost;
        if (_nodeTable[x, y] is not { } known)
        {
            Open(node, x, y, dx, dy, alreadyCost);
        }
        else if (alreadyCost < known.AlreadyCost)
        {
            (known.LastNode, known.DirX, known.DirY) = (node, dx, dy);
            // The direction above changes with the predecessor because ExpandPath depends on it;
            // the remaining estimate is kept, as the cell is the same.
            _openList.Lower(known, alreadyCost, alreadyCost + known.EstimiateCost);
        }
    }
}
