/*
 * Keeps edge lengths and closing counts as input tables, and distances and first steps as result
 * tables. Init comes first, then edges and closings are set, and GeneratePath turns them into
 * results. Later changes only set Dirty; distance and path queries keep giving the old results
 * until GeneratePath runs again. Edge queries read the input tables directly and need no such run.
 */
namespace Mirevo.Client.Framework;

/// <summary>
/// The shortest ways between all vertices of a small graph, worked out at once (Floyd-Warshall). Pairs can be closed for a while: each
/// closing needs an opening of its own.
/// </summary>
/// <typeparam name="TEdge">Length of an edge; new pairs get its largest value.</typeparam>
/// <typeparam name="TVertex">Number of a vertex.</typeparam>
public abstract class AllPairsTable<TEdge, TVertex> : IGraph
    where TEdge : IBinaryInteger<TEdge>, IMinMaxValue<TEdge>
    where TVertex : IBinaryInteger<TVertex>
{
    /// <summary>
    /// Marks a missing edge or path in the int results. The largest int edge converts to exactly
    /// this, but the largest byte becomes 255 and so counts as a real edge.
    /// </summary>
    const int NoEdge = int.MaxValue;

    TEdge[,] _edgeTable = EmptyArray2D<TEdge>.Get;
    int[,] _distTable = EmptyArray2D<int>.Get;

    /// <summary>The first vertex on each path.</summary>
    TVertex[,] _pathTable = EmptyArray2D<TVertex>.Get;
    /// <summary>
    /// How many closings each directed pair has; it is open at 0.
    /// </summary>
    int[,] _invalidTable = EmptyArray2D<int>.Get;

    public int VertexCount { get; private set; }

    /// <summary>True if the edges have changed since <see cref="GeneratePath"/>.</summary>
    public bool Dirty { get; private set; }

    /// <summary>Starts a new graph without edges.</summary>
    public void Init(int vertexCount)
    {
        VertexCount = vertexCount;
        // The tables only grow, to twice the need, so a graph of similar size can reuse them. They
        // may be larger than the graph, so loops must stop at VertexCount.
        if (_pathTable.GetLength(0) < vertexCount)
        {
            var room = vertexCount * 2;
            _edgeTable = new TEdge[room, room];
            _distTable = new int[room, room];
            _pathTable = new TVertex[room, room];
            _invalidTable = new int[room, room];
        }
        for (var i = 0; i < vertexCount; i++)
            for (var j = 0; j < vertexCount; j++)
                (_edgeTable[i, j], _invalidTable[i, j]) = (i == j ? TEdge.Zero : TEdge.MaxValue, 0);
        Dirty = true;
    }

    public void SetEdge(int startIndex, int endIndex, TEdge d, bool twoSide)
    {
        ref var edge = ref _edgeTable[startIndex, endIndex];
        // Changing a closed pair can't affect the paths yet; RemoveInvalidEdge sets Dirty when it
        // opens.
        Dirty |= edge != d && _invalidTable[startIndex, endIndex] == 0;
        edge = d;
        if (twoSide)
            SetEdge(endIndex, startIndex, d, twoSide: false);
    }

    public void AddInvalidEdge(int startIndex, int endIndex, bool twoSide)
    {
        // Only the first closing of an existing edge changes the graph. With two closings, the
        // count goes 0, 1, 2 and only the step from 0 matters.
        Dirty |= _invalidTable[startIndex, endIndex]++ == 0 && HasEdge(startIndex, endIndex);
        if (twoSide)
            AddInvalidEdge(endIndex, startIndex, twoSide: false);
    }

    public void RemoveInvalidEdge(int startIndex, int endIndex, bool twoSide)
    {
        // Likewise, only the opening that brings the count back to 0 matters.
        Dirty |= --_invalidTable[startIndex, endIndex] == 0 && HasEdge(startIndex, endIndex);
        if (twoSide)
            RemoveInvalidEdge(endIndex, startIndex, twoSide: false);
    }

    /// <summary>
    /// Closes the vertex's pairs in both directions. Its pair with itself is counted too, but
    /// OpenDistance ignores that count.
    /// </summary>
    public void AddInvalidVertex(int index)
    {
        for (var i = 0; i < VertexCount; i++)
            AddInvalidEdge(i, index, twoSide: true);
    }

    public void RemoveInvalidVertex(int index)
    {
        for (var i = 0; i < VertexCount; i++)
            RemoveInvalidEdge(i, index, twoSide: true);
    }

    public void GeneratePath()
    {
        // Starts with direct edges only, where the first step towards j is j itself.
        for (var i = 0; i < VertexCount; i++)
            for (var j = 0; j < VertexCount; j++)
                (_distTable[i, j], _pathTable[i, j]) = (OpenDistance(i, j), TVertex.CreateTruncating(j));

        // The middle vertex k must be the outermost loop: each round builds on the best ways
        // through the earlier ones.
        for (var k = 0; k < VertexCount; k++)
        {
            for (var i = 0; i < VertexCount; i++)
            {
                var toK = _distTable[i, k];
                if (i == k || toK == NoEdge)
                    continue;
                for (var j = 0; j < VertexCount; j++)
                {
                    // NoEdge is tested before adding, as the sum would overflow to a negative
                    // number and look shorter.
                    var fromK = _distTable[k, j];
                    if (fromK == NoEdge || toK + fromK >= _distTable[i, j])
                        continue;
                    // With lengths 3 from 0 to 1, 4 from 1 to 2 and 10 from 0 to 2, k = 1 lowers
                    // the last to 7, and the first step from 0 to 2 becomes 1.
                    _distTable[i, j] = toK + fromK;
                    _pathTable[i, j] = _pathTable[i, k];
                }
            }
        }
        Dirty = false;
    }

    /// <summary>-1 if a vertex doesn't exist.</summary>
    public int GetNextVertex(int startIndex, int endIndex) =>
        Has(startIndex) && Has(endIndex) ? int.CreateTruncating(_pathTable[startIndex, endIndex]) : -1;

    /// <summary>
    /// The set length, even while the pair is closed.
    /// </summary>
    public int GetEdgeDistance(int startIndex, int endIndex) =>
        Has(startIndex) && Has(endIndex) ? int.CreateTruncating(_edgeTable[startIndex, endIndex]) : NoEdge;

    /// <summary>The largest number if there is no path.</summary>
    public int GetDistance(int startIndex, int endIndex) => Has(startIndex) && Has(endIndex) ? _distTable[startIndex, endIndex] : NoEdge;

    /// <summary>Includes both ends. 0 if a vertex doesn't exist.</summary>
    public int GetPathVertexCount(int startIndex, int endIndex)
    {
        // A shortest path visits no vertex twice, so VertexCount bounds the walk. A missing end
        // makes the next vertex -1, which stops it.
        for (var count = 1; Has(startIndex) && count <= VertexCount; count++)
        {
            if (startIndex == endIndex)
                return count;
            startIndex = GetNextVertex(startIndex, endIndex);
        }
        return 0;
    }

    public void QueryVertexs(IList<int> vertexs)
    {
        for (var i = 0; i < VertexCount; i++)
            vertexs.Add(i);
    }

    /// <summary>
    /// Leaves out closed pairs, but includes the vertex's edge to itself.
    /// </summary>
    public void QueryEdges(int id, IList<GraphEdge> edges)
    {
        if (!Has(id))
            return;
        for (var j = 0; j < VertexCount; j++)
            if (OpenDistance(id, j) is var distance and not NoEdge)
                edges.Add(new GraphEdge(id, j, distance));
    }

    /// <summary>
    /// As an unsigned number, -1 is huge, so one comparison covers both limits.
    /// </summary>
    bool Has(int index) => (uint)index < (uint)VertexCount;

    bool HasEdge(int startIndex, int endIndex) => GetEdgeDistance(startIndex, endIndex) != NoEdge;

    /// <summary>Vertices can always reach themselves.</summary>
    int OpenDistance(int startIndex, int endIndex) =>
        startIndex != endIndex && _invalidTable[startIndex, endIndex] > 0 ? NoEdge : GetEdgeDistance(startIndex, endIndex);
}
