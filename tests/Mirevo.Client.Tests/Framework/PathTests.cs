using IntVec2 = Mirevo.Client.Framework.Vec2<int, long>;
using ShortVec2 = Mirevo.Client.Framework.Vec2<short, int>;

namespace Mirevo.Client.Tests.Framework;

public class PathTests
{
    /// <summary>Maps: S start, E goal, # blocked.</summary>
    [Theory]
    [InlineData("S....|.....|.....|.....|....E", false, "1,1 2,2 3,3 3,4 4,4")] // the outermost cells are never entered diagonally
    [InlineData("S....|.....|.....|.....|....E", true, "3,3 3,4 4,4")]
    [InlineData("S...E", true, "4,0")]
    [InlineData("S", true, "")]
    [InlineData(".....|.S#..|.#E..|.....|.....", false, "0,1 0,2 0,3 1,3 2,3 2,2")] // no way between two corners
    [InlineData("S..#E|...#.|...#.", true, "2,0")] // as near as it gets
    public void GridPathsTurnAroundCorners(string map, bool merged, string expected)
    {
        var (grid, start, end) = Read(map);
        var finder = new GridPathFinder();
        finder.Initialize(grid.GetLength(0), grid.GetLength(1));
        var (from, to) = (new ShortVec2((short)start.x, (short)start.y), new ShortVec2((short)end.x, (short)end.y));
        for (var again = 0; again < 2; again++)
        {
            var path = finder.FindPath(grid, from, to, merged, int.MaxValue);
            Assert.Equal(expected, Text(path, step => $"{step.Pos.x},{step.Pos.y}"));
        }
        Assert.Null(finder.FindPath((x, y) => grid[x, y], from, to, merged, maxIter: 1));
    }

    [Theory]
    [InlineData("S....", "1,0", "4,0")] // every cell beside a wall is a place to stop at
    [InlineData("S..|...|..E", "2,2", "2,2")]
    [InlineData("S.#.E|..#..|.....", "", "2,2 4,0")]
    [InlineData("SX", "", "")]
    [InlineData("S.X", "1,0", "1,0")]
    [InlineData("S.#E|..##|....", "", "1,0")]
    public void JumpsReachTheGoalOrTheCellBeforeIt(string map, string next, string expected)
    {
        var (grid, start, end) = Read(map);
        if (end == start)
            end = new IntVec2(grid.GetLength(0) - 1, 0);
        var finder = new JpsPathFinder();
        finder.Initialize(grid.GetLength(0), grid.GetLength(1));
        for (var x = 0; x < grid.GetLength(0); x++)
            for (var y = 0; y < grid.GetLength(1); y++)
                finder.SetNodeState(x, y, grid[x, y]);
        Assert.Equal(expected, Text(finder.FindPath(start, end, ensureArrival: false), step => $"{step.Pos.x},{step.Pos.y}"));
        Assert.Equal(expected != "", finder.FindNextCornor(start, end, out var corner, out _, ensureArrival: false));
        if (next != "")
            Assert.Equal(next, $"{corner.x},{corner.y}");
    }

    [Fact]
    public void BothGridSearchesFindWaysOfOneLength()
    {
        var random = new FastRandom();
        const int size = 24;
        var (plain, jumping) = (new GridPathFinder(), new JpsPathFinder());
        plain.Initialize(size, size);
        jumping.Initialize(size, size);
        var grid = new bool[size, size];
        var found = 0;
        for (var round = 0; round < 100; round++)
        {
            for (var x = 0; x < size; x++)
                for (var y = 0; y < size; y++)
                {
                    // Only the inner cells are free: there both take the same steps, but for corners.
                    grid[x, y] = x > 0 && y > 0 && x < size - 1 && y < size - 1 && random.NextInt(100) >= 25;
                    jumping.SetNodeState(x, y, grid[x, y]);
                }
            grid[2, 2] = grid[20, 20] = true;
            jumping.SetNodeState(2, 2, true);
            jumping.SetNodeState(20, 20, true);

            var path = jumping.FindPath(new IntVec2(2, 2), new IntVec2(20, 20), ensureArrival: true);
            var strict = plain.FindPath(grid, new ShortVec2(2, 2), new ShortVec2(20, 20), mergePath: false, int.MaxValue);
            if (strict == null || Last(strict).Pos != new ShortVec2(20, 20))
                continue;
            found++;
            Assert.Equal(new IntVec2(20, 20), Last(path!).Pos);
            int jumped = 0, walked = 0;
            var at = new IntVec2(2, 2);
            for (var step = path; step != null; at = step.Pos, step = step.Next)
                jumped += GridSteps.GetDistance(at.x, at.y, step.Pos.x, step.Pos.y);
            var cell = new ShortVec2(2, 2);
            for (var step = strict; step != null; cell = step.Pos, step = step.Next)
                walked += GridSteps.GetDistance(cell.x, cell.y, step.Pos.x, step.Pos.y);
            Assert.InRange(jumped, 18 * 14, walked); // jumps may pass one blocked corner
        }
        Assert.InRange(found, 20, 100);
    }

    [Fact]
    public void TraverserFindsShortestAndNearest()
    {
        var table = new ApspTable();
        table.Init(5);
        table.SetEdge(0, 1, 9, true);
        table.SetEdge(0, 2, 2, true);
        table.SetEdge(2, 1, 3, true);
        table.SetEdge(1, 3, 1, false);
        var way = new List<int> { -1 };
        Assert.True(GraphTraverser.Default.FindPath(table.QueryEdges, (_, _) => 0, 0, 3, way, true, true));
        Assert.Equal([-1, 0, 2, 1, 3], way);
        Assert.False(GraphTraverser.Default.FindPath(table.QueryEdges, (_, _) => 0, 3, 0, way, true, true));

        var seen = new List<(int, long)>();
        GraphTraverser.Default.Traverse(table.QueryEdges, 0, (id, cost) =>
        {
            seen.Add((id, cost));
            return id == 1 ? GraphTraverseState.Success : GraphTraverseState.Continue;
        });
        Assert.Equal([(0, 0), (2, 2), (1, 9)], seen); // a vertex keeps the way on which it was first seen

        way.Clear();
        Assert.True(GraphTraverser.Default.FindValidPath(table.QueryEdges, 0, way, id => id is 1 or 3, long.MaxValue, false));
        Assert.Equal([1], way);
        Assert.False(GraphTraverser.Default.FindValidPath(table.QueryEdges, 0, way, id => id == 3, 5, false));
        Assert.Throws<InvalidOperationException>(
            () => GraphTraverser.Default.Traverse(table.QueryEdges, 0, (_, _) => throw new InvalidOperationException()));
        Assert.True(GraphTraverser.Default.FindPath(table.QueryEdges, (_, _) => 0, 0, 0, way, true, true));
    }

    [Fact]
    public void TablesKnowTheFirstStepAndForgetClosedWays()
    {
        var table = new ApspTable();
        table.Init(3);
        table.SetEdge(0, 1, 5, true);
        table.SetEdge(1, 2, 5, false);
        table.GeneratePath();
        Assert.Equal((10, 1, 3, int.MaxValue, -1),
            (table.GetDistance(0, 2), table.GetNextVertex(0, 2), table.GetPathVertexCount(0, 2), table.GetDistance(2, 0),
                table.GetNextVertex(0, 3)));
        Assert.Equal(0, table.GetPathVertexCount(0, 3));
        table.SetEdge(0, 1, 5, true);
        Assert.False(table.Dirty);

        table.AddInvalidVertex(1);
        Assert.True(table.Dirty);
        table.GeneratePath();
        Assert.Equal(int.MaxValue, table.GetDistance(0, 2));
        table.RemoveInvalidVertex(1);
        table.GeneratePath();
        Assert.Equal(10, table.GetDistance(0, 2));

        var small = new IndexedApspTable();
        small.Init(3);
        small.SetEdge(0, 1, 5, true);
        var edges = new List<GraphEdge>();
        small.QueryEdges(0, edges);
        Assert.Equal([0L, 5, 255], edges.Select(edge => edge.Length));
    }

    static (bool[,] Grid, IntVec2 Start, IntVec2 End) Read(string map)
    {
        var rows = map.Split('|');
        var grid = new bool[rows[0].Length, rows.Length];
        var (start, end) = (default(IntVec2), default(IntVec2));
        for (var y = 0; y < rows.Length; y++)
            for (var x = 0; x < rows[y].Length; x++)
            {
                grid[x, y] = rows[y][x] is not ('#' or 'X');
                if (rows[y][x] == 'S')
                    start = new(x, y);
                if (rows[y][x] is 'E' or 'X')
                    end = new(x, y);
            }
        return (grid, start, end);
    }

    static string Text<T>(T? path, Func<T, string> text) where T : LinkNode<T>
    {
        var steps = new List<string>();
        path.ForEach(step => steps.Add(text(step)));
        return string.Join(' ', steps);
    }

    static T Last<T>(T path) where T : LinkNode<T>
    {
        while (path.Next != null)
            path = path.Next;
        return path;
    }
}
