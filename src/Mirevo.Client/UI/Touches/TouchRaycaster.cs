namespace Mirevo.Client.UI;

/// <summary>
/// Finds what lies under a finger in the scene. Equal questions of one frame share an answer: dragging code asks the same again and
/// again.
/// </summary>
public static class TouchRaycaster
{
    const int RaycastHistArrayLength = 64;

    static readonly RayHit[] _raycastHitCache = new RayHit[RaycastHistArrayLength];
    static readonly List<Answer> _cachedRayCastResult = [];
    static readonly Dictionary<Type, Predicate<Collider>> _filters = [];
    static int _frame = -1;

    /// <summary>The last position of the pressed mouse.</summary>
    static Vector2 _lastPos;

    /// <param name="fingerId">Index of the touch.</param>
    /// <param name="filter">Callers that pass the same object share the result.</param>
    /// <returns>The nearest match.</returns>
    public static Collider? RayCast(int fingerId, int mask, Predicate<Collider>? filter)
    {
        if (_frame != Time.Frame)
            ClearCache();
        _frame = Time.Frame;
        foreach (var answer in _cachedRayCastResult)
            if (answer.FingerId == fingerId && answer.Mask == mask && Equals(answer.Filter, filter))
                return answer.HitCollider;
        var found = DoRayCast(PositionOf(fingerId), mask, filter);
        _cachedRayCastResult.Add(new Answer(fingerId, mask, filter, found));
        return found;
    }

    /// <summary>The nearest object with a component of the type.</summary>
    public static Node? RayCast(Type component, int fingerId, int mask)
    {
        if (!_filters.TryGetValue(component, out var filter))
            _filters[component] = filter = collider => Carries(collider.Node, component);
        return RayCast(fingerId, mask, filter)?.Node;
    }

    public static T? RayCast<T>(int fingerId, int mask) where T : class => RayCast(fingerId, mask, FilterOf<T>.Carries)?.Get<T>();

    /// <param name="screenPos">Pixels from the bottom left.</param>
    public static Collider? DoRayCast(Vector2 screenPos, int mask, Predicate<Collider>? filter)
    {
        if (Camera.Main is not { } camera)
            return null;
        var count = Collider.RayCast(camera.Ray(screenPos), float.PositiveInfinity, mask, _raycastHitCache);
        foreach (var hit in _raycastHitCache.AsSpan(0, count))
            if (filter is null || filter(hit.Collider))
                return hit.Collider;
        return null;
    }

    public static void ClearCache()
    {
        _cachedRayCastResult.Clear();
        Array.Clear(_raycastHitCache);
    }

    /// <param name="type">The type of a component or of the node itself.</param>
    internal static bool Carries(Node node, Type type) => type.IsInstanceOfType(node) || node.Get(type) is not null;

    static Vector2 PositionOf(int fingerId)
    {
        if (Input.IsHeld(MouseButton.Left))
            _lastPos = Input.Pointer;
        else if (Input.TouchCount > 0 && fingerId < Input.Touches.Count)
            return Input.Touches[fingerId].Position;
        return _lastPos;
    }

    readonly record struct Answer(int FingerId, int Mask, Predicate<Collider>? Filter, Collider? HitCollider);

    static class FilterOf<T> where T : class
    {
        public static readonly Predicate<Collider> Carries = static collider => collider.Get<T>() is not null;
    }
}
