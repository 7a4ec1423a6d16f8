namespace Mirevo.Engine;

/// <summary>Leads a node through points, at an even pace, on a smooth curve or straight on.</summary>
sealed class PathRun : TweenRun
{
    /// <summary>The node's place at the beginning, then the given points, with their way from there.</summary>
    readonly List<(Vector3 Place, float Way)> points = [];
    bool isCurved, inWorld;

    public static Tween Start(Node node, ReadOnlySpan<Vector3> points, bool isCurved, bool inWorld, float duration)
    {
        var run = TweenPool<PathRun>.Take();
        run.points.Clear();
        run.points.Add(default);
        foreach (var point in points)
            run.points.Add((point, 0));
        (run.isCurved, run.inWorld) = (isCurved, inWorld);
        run.Open(node, duration);
        return new(run);
    }

    protected override void Begin()
    {
        var node = (Node)Target!;
        points[0] = (inWorld ? node.Position : node.LocalPosition, 0);
        for (var i = 1; i < points.Count; i++)
            points[i] = (points[i].Place, points[i - 1].Way + Vector3.Distance(points[i - 1].Place, points[i].Place));
    }

    protected override void Show(float share, int rounds)
    {
        var node = (Node)Target!;
        var place = At(share) + rounds * (points[^1].Place - points[0].Place);
        if (inWorld)
            node.Position = place;
        else
            node.LocalPosition = place;
    }

    protected override void GiveBack() => TweenPool<PathRun>.Return(this);

    Vector3 At(float share)
    {
        var way = share * points[^1].Way;
        var next = 1;
        while (next < points.Count - 1 && points[next].Way < way)
            next++;
        if (next >= points.Count)
            return points[0].Place;
        var (from, to) = (points[next - 1], points[next]);
        var t = to.Way > from.Way ? (way - from.Way) / (to.Way - from.Way) : 1;
        if (!isCurved)
            return from.Place * (1 - t) + to.Place * t;

        // Through both points, with the direction that their neighbours give.
        var before = points[Math.Max(0, next - 2)].Place;
        var after = points[Math.Min(points.Count - 1, next + 1)].Place;
        var (leave, arrive) = ((to.Place - before) / 2, (after - from.Place) / 2);
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * from.Place + (t3 - 2 * t2 + t) * leave + (3 * t2 - 2 * t3) * to.Place + (t3 - t2) * arrive;
    }
}
