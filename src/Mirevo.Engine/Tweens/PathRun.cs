/*
 * Moves a node along points by the length of the way, measured in straight lines from point to
 * point, also for a curve. Start takes a run from the pool and stores the points; Begin puts the
 * node's current place in front and adds up the distances. Show needs these distances to turn a
 * share of the whole way into a place.
 */
namespace Mirevo.Engine;

/// <summary>Leads a node through points, at an even pace, on a smooth curve or straight on.</summary>
sealed class PathRun : TweenRun
{
    /// <summary>The node's place at the beginning, then the given points, with their way from there.</summary>
    readonly List<(Vector3 Place, float Way)> _points = [];
    bool _isCurved, _inWorld;

    public static Tween Start(Node node, ReadOnlySpan<Vector3> points, bool isCurved, bool inWorld, float duration)
    {
        var run = TweenPool<PathRun>.Take();
        run._points.Clear();
        run._points.Add(default);
        foreach (var point in points)
            run._points.Add((point, 0));
        (run._isCurved, run._inWorld) = (isCurved, inWorld);
        run.Open(node, duration);
        return new(run);
    }

    protected override void Begin()
    {
        var node = (Node)Target!;
        _points[0] = (_inWorld ? node.Position : node.LocalPosition, 0);
        for (var i = 1; i < _points.Count; i++)
            _points[i] = (_points[i].Place, _points[i - 1].Way + Vector3.Distance(_points[i - 1].Place, _points[i].Place));
    }

    protected override void Show(float share, int rounds)
    {
        var node = (Node)Target!;
        // Each finished round shifts the path by the step from its beginning to its end, which is
        // nothing on a closed path.
        var place = At(share) + rounds * (_points[^1].Place - _points[0].Place);
        if (_inWorld)
            node.Position = place;
        else
            node.LocalPosition = place;
    }

    protected override void GiveBack() => TweenPool<PathRun>.Return(this);

    Vector3 At(float share)
    {
        // With ways 0, 10 and 40, a share of .5 gives 20, a third into the second stretch. A share
        // outside 0 to 1 carries the first or last stretch on.
        var way = share * _points[^1].Way;
        var next = 1;
        while (next < _points.Count - 1 && _points[next].Way < way)
            next++;
        // Without given points there is only the beginning.
        if (next >= _points.Count)
            return _points[0].Place;
        var (from, to) = (_points[next - 1], _points[next]);
        var t = to.Way > from.Way ? (way - from.Way) / (to.Way - from.Way) : 1;
        if (!_isCurved)
            return from.Place * (1 - t) + to.Place * t;

        // Through both points, with the direction that their neighbours give.
        var before = _points[Math.Max(0, next - 2)].Place;
        var after = _points[Math.Min(_points.Count - 1, next + 1)].Place;
        // At either end of the path a point is its own neighbour. Two stretches get the same
        // direction at their common point, so the curve has no corner there.
        var (leave, arrive) = ((to.Place - before) / 2, (after - from.Place) / 2);
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * from.Place + (t3 - 2 * t2 + t) * leave + (3 * t2 - 2 * t3) * to.Place + (t3 - t2) * arrive;
    }
}
