using static Mirevo.Client.Framework.GridSteps;

namespace Mirevo.Client.Framework;

/// <summary>
/// Finds a way over a grid whose cells are free or blocked by jumping to the next place where it may have to turn (jump-point search).
/// Each turn costs 1 more, so that the straighter of two equal ways wins. One search at a time.
/// </summary>
public partial class JpsPathFinder
{
    readonly OpenList<SearchNode> _openList = new();
    readonly NodeStore<SearchNode> _allocedNodes = new();

    /// <summary>
    /// True for free cells. A ring of blocked cells around the grid stops every jump: cell (x, y) is (x + 1, y + 1) here.
    /// </summary>
    bool[,] _pathTable = EmptyArray2D<bool>.Get;

    /// <summary>The cells that the current search has reached.</summary>
    SearchNode?[,] _nodeTable = EmptyArray2D<SearchNode?>.Get;

    int _sx, _sy, _ex, _ey;

    /// <summary>Makes all cells free.</summary>
    public virtual void Initialize(int countX, int countY)
    {
        _nodeTable = new SearchNode?[countX + 2, countY + 2];
        _pathTable = new bool[countX + 2, countY + 2];
        for (var x = 0; x < countX; x++)
            for (var y = 0; y < countY; y++)
                SetNodeState(x, y, canPath: true);
    }

    public void SetNodeState(int x, int y, bool canPath) => _pathTable[x + 1, y + 1] = canPath;

    /// <param name="ensureArrival">If false and the goal can't be reached, the path leads to the cell closest to it.</param>
    /// <returns>The turning points and the end, or null if there is no step to take.</returns>
    public JpsGridPath? FindPath(IntVec2 startPos, IntVec2 endPos, bool ensureArrival)
    {
        JpsGridPath? path = null;
        var (keptX, keptY) = (0, 0);
        for (var node = Find(startPos, endPos, ensureArrival); node != null; node = node.LastNode)
        {
            if (node.DirX == keptX && node.DirY == keptY)
                continue;
            (keptX, keptY) = (node.DirX, node.DirY);
            var step = ObjectPool<JpsGridPath>.DefaultAlloc();
            step.Pos = node.Pos;
            step.AddToList(ref path);
        }
        return path;
    }

    /// <param name="nextPos">The first position to go to. Not necessarily a turning point.</param>
    /// <param name="realEndPos">Where the path ends.</param>
    /// <returns>False if there is no path. Both positions are the start then.</returns>
    public bool FindNextCornor(IntVec2 startPos, IntVec2 endPos, out IntVec2 nextPos, out IntVec2 realEndPos, bool ensureArrival)
    {
        nextPos = realEndPos = startPos;
        var node = Find(startPos, endPos, ensureArrival);
        if (node == null)
            return false;
        realEndPos = node.Pos;
        while (node.LastNode != null)
            node = node.LastNode;
        nextPos = node.Pos;
        return true;
    }

    SearchNode? Find(IntVec2 startPos, IntVec2 endPos, bool ensureArrival)
    {
        (_sx, _sy) = (startPos.x + 1, startPos.y + 1);
        (_ex, _ey) = (endPos.x + 1, endPos.y + 1);
        if (_sx == _ex && _sy == _ey)
            return null;

        var canPathEnd = _pathTable[_ex, _ey];
        _pathTable[_ex, _ey] = true;
        var result = ProcessPathFind(ensureArrival);
        _pathTable[_ex, _ey] = canPathEnd;
        return canPathEnd ? result : StepBack(result);
    }

    /// <summary>If the goal is blocked, the path ends at the cell before it.</summary>
    SearchNode? StepBack(SearchNode? node)
    {
        if (node == null || node.X != _ex || node.Y != _ey)
            return node;
        node.X -= node.DirX;
        node.Y -= node.DirY;
        var (lastX, lastY) = node.LastNode is { } last ? (last.X, last.Y) : (_sx, _sy);
        return node.X == lastX && node.Y == lastY ? node.LastNode : node;
    }

    SearchNode? ProcessPathFind(bool ensureArrival)
    {
        Array.Clear(_nodeTable);
        _openList.Clear();
        _allocedNodes.Reset();

        for (var direction = 0; direction < 8; direction++)
        {
            var (dx, dy) = (XOffset[direction], YOffset[direction]);
            var step = FindJumpPoint(_sx, _sy, dx, dy);
            if (step > 0)
                Open(null, _sx + dx * step, _sy + dy * step, dx, dy, step * (direction < 4 ? Straight : Diagonal));
        }

        SearchNode? best = null;
        var bestEstimate = GetDistance(_sx, _sy, _ex, _ey);
        var bestCost = 0L;
        while (_openList.Pop() is { } node)
        {
            if (node.X == _ex && node.Y == _ey)
                return node;
            if (!ensureArrival && (node.EstimiateCost < bestEstimate || node.EstimiateCost == bestEstimate && node.AlreadyCost < bestCost))
                (best, bestEstimate, bestCost) = (node, node.EstimiateCost, node.AlreadyCost);
            ExpandPath(node);
        }
        return best;
    }

    void Open(SearchNode? from, int x, int y, int dx, int dy, long alreadyCost)
    {
        var node = _allocedNodes.Take();
        (node.X, node.Y, node.DirX, node.DirY, node.LastNode) = (x, y, dx, dy, from);
        node.EstimiateCost = GetDistance(x, y, _ex, _ey);
        (node.AlreadyCost, node.EstimiateTotalCost) = (alreadyCost, alreadyCost + node.EstimiateCost);
        _nodeTable[x, y] = node;
        _openList.Push(node);
    }

    public class SearchNode : PathNode
    {
        public int X;
        public int Y;

        /// <summary>The direction of the jump that led here.</summary>
        public int DirX, DirY;
        public int EstimiateCost;
        public SearchNode? LastNode;

        internal IntVec2 Pos => new(X - 1, Y - 1);
    }
}
