namespace Mirevo.Engine;

/// <summary>Finds controls under a point of the screen. All who ask for one point in one frame share an answer.</summary>
static class Hits
{
    static readonly List<HitResult> _found = [];
    static Vector2 _foundAt;
    static int _foundIn = -1;

    /// <summary>The topmost one.</summary>
    public static HitResult Find(Vector2 point)
    {
        Look(point);
        foreach (var hit in _found)
            if (IsThere(hit))
                return hit;
        return default;
    }

    /// <summary>Replaces the results by everything under the point, topmost first.</summary>
    public static void FindAll(Vector2 point, List<HitResult> results)
    {
        Look(point);
        results.Clear();
        foreach (var hit in _found)
            if (IsThere(hit))
                results.Add(hit);
    }

    /// <summary>Handlers of this frame may have closed it.</summary>
    static bool IsThere(in HitResult hit) => hit.Node is { IsDestroyed: false, ActiveInTree: true };

    static void Look(Vector2 point)
    {
        if (_foundIn == Time.Frame && _foundAt == point)
            return;
        (_foundIn, _foundAt) = (Time.Frame, point);
        _found.Clear();
        var surfaces = Surfaces.Sorted;
        for (var i = surfaces.Count - 1; i >= 0; i--)
            Look(surfaces[i], point);
    }

    static void Look(Canvas canvas, Vector2 point)
    {
        if (canvas.EventCamera?.Target != null)
            return; // nobody can touch what is drawn into a texture
        var content = canvas.Content;
        content.RefreshOrder();
        if (content.Targets.Length == 0)
            return;
        var place = canvas.ScreenToWorld(point);
        var onCanvas = canvas.Node.PointToLocal(place).AsVector2();
        for (var i = content.Targets.Length - 1; i >= 0; i--)
        {
            ref readonly var entry = ref content.Entries[content.Targets[i]];
            if (!entry.Scope.TakesHits || !entry.Scope.Area.Contains(onCanvas))
                continue;
            var graphic = entry.Graphic;
            if (!IsOn(graphic, place) || !Accept(graphic.Node, canvas, point))
                continue;
            _found.Add(new HitResult(graphic.Node, graphic.Canvas ?? canvas, canvas.EventCamera));
        }
    }

    static bool IsOn(Graphic graphic, Vector3 place)
    {
        var matrix = graphic.Node.Matrix;
        if (MathF.Abs(matrix.M11 * matrix.M22 - matrix.M12 * matrix.M21) < 1e-9f)
            return false; // a scale of 0 hides
        var rect = graphic.RectNode.Rect;
        if (IsFar(matrix, rect, place))
            return false;
        var point = graphic.Node.PointToLocal(place).AsVector2();
        return rect.Contains(point) && graphic.IsHit(point);
    }

    /// <summary>True only for what surely lies outside, which most do: it costs a fraction of looking closely.</summary>
    static bool IsFar(in Matrix4x4 matrix, Rect rect, Vector3 place)
    {
        var corner = Vector2.Max(Vector2.Abs(rect.Min), Vector2.Abs(rect.Max));
        var (right, up) =
            (new Vector3(matrix.M11, matrix.M12, matrix.M13) * corner.X, new Vector3(matrix.M21, matrix.M22, matrix.M23) * corner.Y);
        return Vector3.DistanceSquared(place, matrix.Translation) > 2 * (right.LengthSquared() + up.LengthSquared());
    }

    /// <summary>Everything from the control up to its canvas may refuse.</summary>
    static bool Accept(Node hit, Canvas canvas, Vector2 point)
    {
        for (var node = hit; node is not null; node = node.Parent)
        {
            var components = node.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is IHitFilter filter && components[i].IsActive && !filter.Accepts(point, canvas.EventCamera))
                    return false;
            if (ReferenceEquals(node, canvas.Node))
                break;
        }
        return true;
    }
}
