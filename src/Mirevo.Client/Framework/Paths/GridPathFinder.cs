using static Mirevo.Client.Framework.GridSteps;

namespace Mirevo.Client.Framework;

/// <summary>
/// Finds a way over the cells of a grid in eight directions, without cutting corners (A*). A diagonal step never ends in the outermost
/// rows and columns. One search at a time.
/// </summary>
public class GridPathFinder
{
    readonly OpenList<SearchNode> _openList = new();
    readonly NodeStore<SearchNode> _allocedNodes = new();

    int _countX;
    int _countY;

    /// <summary>The cells that the current search has reached.</summary>
    SearchNode?[,] _nodeTable = EmptyArray2D<SearchNode?>.Get;

    /// <summary>Call this before the first search and whenever the size of the grid changes.</summary>
    public virtual void Initialize(int countX, int countY)
    {
        _countX = countX;
        _countY = countY;
        _nodeTable = new SearchNode?[countX, countY];
    }

    /// <param name="nodeChecker">Whether a cell can be entered.</param>
    /// <param name="mergePath">Only returns the turning points and the last cell.</param>
    /// <param name="maxIter">After checking one cell less than this, the search ends at the cell closest to the goal.</param>
    /// <returns>The first step after the start, or null if there is none.</returns>
    public GridPath? FindPath(Func<int, int, bool> nodeChecker, ShortVec2 startPos, ShortVec2 endPos, bool mergePath, int maxIter) =>
        BuildPath(Search(new AskedGrid(nodeChecker), startPos, endPos, maxIter), mergePath);

    /// <param name="pathTable">True for the cells that may be entered.</param>
    /// <inheritdoc cref="FindPath(Func{int, int, bool}, Vec2{short, int}, Vec2{short, int}, bool, int)"/>
    public GridPath? FindPath(bool[,] pathTable, ShortVec2 startPos, ShortVec2 endPos, bool mergePath, int maxIter) =>
        BuildPath(Search(new TableGrid(pathTable), startPos, endPos, maxIter), mergePath);

    /// <returns>The goal, or the cell nearest to it.</returns>
    SearchNode? Search<TGrid>(TGrid grid, ShortVec2 startPos, ShortVec2 endPos, int maxIter) where TGrid : struct, IGrid
    {
        Array.Clear(_nodeTable);
        _openList.Clear();
        _allocedNodes.Reset();
        Open(null, startPos.x, startPos.y, 0, GetDistance(startPos.x, startPos.y, endPos.x, endPos.y));
        SearchNode? best = null;
        var bestEstimate = int.MaxValue;
        for (var i = 2; _openList.Pop() is { } node; i++)
        {
            if (node.X == endPos.x && node.Y == endPos.y)
                return node;
            var estimate = GetDistance(node.X, node.Y, endPos.x, endPos.y);
            if (estimate < bestEstimate)
                (best, bestEstimate) = (node, estimate);
            if (i > maxIter)
                break;

            for (var direction = 0; direction < 8; direction++)
            {
                var (x, y) = (node.X + XOffset[direction], node.Y + YOffset[direction]);
                var isDiagonal = direction >= 4;
                if (isDiagonal ? CanEnterDiagonally(grid, node, x, y) : IsInside(x, y, 0) && grid.CanEnter(x, y))
                    ProcessNode(node, x, y, isDiagonal ? Diagonal : Straight, GetDistance(x, y, endPos.x, endPos.y));
            }
        }
        return best;
    }

    bool CanEnterDiagonally<TGrid>(TGrid grid, SearchNode node, int x, int y) where TGrid : struct, IGrid =>
        IsInside(x, y, 1) && grid.CanEnter(x, y) && grid.CanEnter(node.X, y) && grid.CanEnter(x, node.Y);

    bool IsInside(int x, int y, int margin) => x >= margin && y >= margin && x < _countX - margin && y < _countY - margin;

    void ProcessNode(SearchNode node, int x, int y, int cost, int estDist)
    {
        var alreadyCost = node.AlreadyCost + cost;
        if (_nodeTable[x, y] is not { } known)
        {
            Open(node, x, y, alreadyCost, estDist);
        }
        else if (alreadyCost < known.AlreadyCost)
        {
            known.LastNode = node;
            _openList.Lower(known, alreadyCost, alreadyCost + estDist);
        }
    }

    void Open(SearchNode? from, int x, int y, long alreadyCost, int estDist)
    {
        var node = _allocedNodes.Take();
        (node.X, node.Y, node.LastNode) = (x, y, from);
        (node.AlreadyCost, node.EstimiateTotalCost) = (alreadyCost, alreadyCost + estDist);
        _nodeTable[x, y] = node;
        _openList.Push(node);
    }

    /// <summary>Goes back from the last node to the start, which isn't part of the path.</summary>
    static GridPath? BuildPath(SearchNode? node, bool mergePath)
    {
        GridPath? path = null;
        var (keptX, keptY) = (0, 0);
        for (; node?.LastNode is { } last; node = last)
        {
            var (dirX, dirY) = (node.X - last.X, node.Y - last.Y);
            if (mergePath && dirX == keptX && dirY == keptY)
                continue;
            (keptX, keptY) = (dirX, dirY);
            var step = ObjectPool<GridPath>.DefaultAlloc();
            step.Pos = new ShortVec2((short)node.X, (short)node.Y);
            step.AddToList(ref path);
        }
        return path;
    }

    public class SearchNode : PathNode
    {
        public int X;
        public int Y;
        public SearchNode? LastNode;
    }

    interface IGrid
    {
        bool CanEnter(int x, int y);
    }

    readonly struct AskedGrid(Func<int, int, bool> nodeChecker) : IGrid
    {
        public bool CanEnter(int x, int y) => nodeChecker(x, y);
    }

    readonly struct TableGrid(bool[,] pathTable) : IGrid
    {
        public bool CanEnter(int x, int y) => pathTable[x, y];
    }
}
