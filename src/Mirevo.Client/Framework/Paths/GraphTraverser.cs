namespace Mirevo.Client.Framework;

/// <summary>
/// Searches a directed graph that the caller describes by a function: given a vertex, it appends the edges that leave it. One search at
/// a time.
/// </summary>
public class GraphTraverser
{
    public static readonly GraphTraverser Default = new();

    readonly OpenList<SearchNode> _openList = new();
    readonly Dictionary<int, SearchNode> _nodeTable = [];
    readonly List<GraphEdge> _directPaths = [];

    /// <summary>Finds the shortest path between two vertices (A*).</summary>
    /// <param name="estimator">Estimates the remaining distance between two vertices. Must never be too high.</param>
    /// <param name="result">The path from start to end is added to this.</param>
    public bool FindPath(Action<int, IList<GraphEdge>> edgeQuerier, Func<int, int, long> estimator, int startIndex, int endIndex,
        IList<int> result, bool pathIncludeStart, bool pathIncludeEnd)
    {
        Begin(startIndex, estimator(startIndex, endIndex));
        SearchNode? node;
        while ((node = _openList.Pop()) != null && node.Id != endIndex)
        {
            foreach (var edge in EdgesOf(node, edgeQuerier))
            {
                var cost = node.AlreadyCost + edge.Length;
                if (!_nodeTable.TryGetValue(edge.EndID, out var known))
                {
                    Open(node, edge.EndID, cost, cost + estimator(edge.EndID, endIndex));
                }
                else if (cost < known.AlreadyCost)
                {
                    known.LastNode = node;
                    _openList.Lower(known, cost, cost + estimator(edge.EndID, endIndex));
                }
            }
        }
        return Finish(node, result, pathIncludeStart, pathIncludeEnd);
    }

    /// <summary>
    /// Calls with each vertex and the length of the way on which it was first seen, the shortest such way first.
    /// </summary>
    public void Traverse(Action<int, IList<GraphEdge>> edgeQuerier, int startIndex, Func<int, long, GraphTraverseState> delg)
    {
        Begin(startIndex, 0);
        while (_openList.Pop() is { } node)
        {
            var state = delg(node.Id, node.AlreadyCost);
            if (state == GraphTraverseState.Success)
                break;
            if (state == GraphTraverseState.Continue)
                Discover(node, EdgesOf(node, edgeQuerier));
        }
        Clear();
    }

    /// <summary>Finds the path to the nearest vertex that passes a test.</summary>
    /// <param name="maxDistance">Ignores vertices that are further away.</param>
    public bool FindValidPath(Action<int, IList<GraphEdge>> edgeQuerier, int startIndex, IList<int> result, Func<int, bool> checker,
        long maxDistance, bool pathIncludeStart)
    {
        Begin(startIndex, 0);
        SearchNode? node;
        while ((node = _openList.Pop()) != null && !checker(node.Id))
        {
            var edges = EdgesOf(node, edgeQuerier);
            edges.Sort();
            Discover(node, edges, maxDistance);
        }
        return Finish(node, result, pathIncludeStart, pathIncludeEnd: true);
    }

    /// <summary>Reverses the items from start to end, excluding the end.</summary>
    public static void ListReverse(IList<int> list, int start, int end)
    {
        for (end--; start < end; start++, end--)
            (list[start], list[end]) = (list[end], list[start]);
    }

    void Begin(int startIndex, long estimate)
    {
        Clear(); // the last search may have ended with an exception
        Open(null, startIndex, 0, estimate);
    }

    List<GraphEdge> EdgesOf(SearchNode node, Action<int, IList<GraphEdge>> edgeQuerier)
    {
        _directPaths.Clear();
        edgeQuerier(node.Id, _directPaths);
        return _directPaths;
    }

    /// <summary>Known vertices keep their first path.</summary>
    void Discover(SearchNode node, List<GraphEdge> edges, long maxDistance = long.MaxValue)
    {
        foreach (var edge in edges)
        {
            var cost = node.AlreadyCost + edge.Length;
            if (cost <= maxDistance && !_nodeTable.ContainsKey(edge.EndID))
                Open(node, edge.EndID, cost, cost);
        }
    }

    void Open(SearchNode? from, int id, long alreadyCost, long totalCost)
    {
        var node = ObjectPool<SearchNode>.DefaultAlloc();
        (node.Id, node.LastNode) = (id, from);
        (node.AlreadyCost, node.EstimiateTotalCost) = (alreadyCost, totalCost);
        _nodeTable.Add(id, node);
        _openList.Push(node);
    }

    bool Finish(SearchNode? end, IList<int> result, bool pathIncludeStart, bool pathIncludeEnd)
    {
        var before = result.Count;
        for (var node = end; node != null; node = node.LastNode)
        {
            var isStart = node.LastNode == null;
            if ((pathIncludeEnd || !ReferenceEquals(node, end)) && (pathIncludeStart || !isStart))
                result.Add(node.Id);
        }
        ListReverse(result, before, result.Count);
        Clear();
        return end != null;
    }

    void Clear()
    {
        foreach (var node in _nodeTable.Values)
            ObjectPool<SearchNode>.DefaultRecycle(node);
        _nodeTable.Clear();
        _openList.Clear();
    }

    public class SearchNode : PathNode
    {
        public int Id;
        public SearchNode? LastNode;
    }
}
