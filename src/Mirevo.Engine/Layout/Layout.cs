namespace Mirevo.Engine;

/// <summary>Solves layouts: what was marked once a frame before drawing, or a part of the tree at once.</summary>
public static class Layout
{
    static readonly HashSet<RectNode> _marked = [];
    static readonly List<RectNode> _solving = [];
    static readonly List<LayoutGroup> _groups = [];
    static bool _isSolving;

    static Layout() => Frame.On(FrameStep.Layouts, SolveMarked);

    /// <summary>Sizes and places of this node and everything below are right when the call returns.</summary>
    public static void Now(RectNode rect)
    {
        if (rect.IsDestroyed)
            return;
        var wasSolving = _isSolving;
        _isSolving = true; // what the solution changes needs no further one
        try { Solve(rect); }
        finally { _isSolving = wasSolving; }
        _marked.Remove(rect);
    }

    /// <summary>Something that a layout depends on changed at this node: it is solved before the next drawing.</summary>
    public static void Mark(RectNode rect)
    {
        if (_isSolving || rect.IsDestroyed)
            return;
        var outermost = rect;
        for (var above = rect.Parent as RectNode; above is not null && HasGroup(above); above = above.Parent as RectNode)
            outermost = above;
        if (!ReferenceEquals(outermost, rect) || HasGroup(rect) || HasFitter(rect))
            _marked.Add(outermost);
    }

    /// <summary>How large a node wants to be. Preferred is never below min.</summary>
    public static float Size(RectNode rect, Axis axis, LayoutMeasure measure)
    {
        var size = Asked(rect, axis, measure);
        return measure == LayoutMeasure.Preferred ? Math.Max(size, Asked(rect, axis, LayoutMeasure.Min)) : size;
    }

    /// <summary>Whether anything on the node has a say about its size. A group that was switched off has none.</summary>
    internal static bool IsAsked(RectNode rect)
    {
        for (var i = 0; i < rect.Components.Count; i++)
            if (rect.Components[i] is ILayoutSource && IsAtWork(rect.Components[i]))
                return true;
        return false;
    }

    internal static void Add(LayoutGroup group) => _groups.Add(group);

    internal static void Remove(LayoutGroup group) => _groups.Remove(group);

    /// <summary>Solves the pending layout that holds this node, if there is one.</summary>
    internal static void Finish(RectNode rect)
    {
        if (_isSolving)
            return;
        MarkChanged();
        for (Node? node = rect; node is not null; node = node.Parent)
            if (node is RectNode found && _marked.Contains(found))
            {
                Now(found);
                return;
            }
    }

    static float Asked(RectNode rect, Axis axis, LayoutMeasure measure)
    {
        var (size, priority) = (0f, int.MinValue);
        var components = rect.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutSource source || !IsAtWork(components[i]) || source.LayoutPriority < priority)
                continue;
            var asked = source.LayoutSize(axis, measure);
            if (asked < 0)
                continue;
            size = source.LayoutPriority > priority ? asked : Math.Max(size, asked);
            priority = source.LayoutPriority;
        }
        return size;
    }

    static bool IsAtWork(Component component) =>
        component is LayoutGroup group ? group.IsAtWork : component.Enabled && !component.IsLeaving;

    static void SolveMarked()
    {
        for (var round = 0; round < 4; round++) // a listener may change what was just solved
        {
            MarkChanged();
            if (_marked.Count == 0)
                return;
            _solving.AddRange(_marked);
            _marked.Clear();
            foreach (var rect in _solving)
            {
                if (rect is not { IsDestroyed: false, ActiveInTree: true })
                    continue;
                try { Now(rect); }
                catch (Exception exception) { Log.Exception(exception, $"layout of '{rect.Path}'"); }
            }
            _solving.Clear();
        }
    }

    /// <summary>Children that came, went or changed their order tell nobody: the groups are looked through instead.</summary>
    static void MarkChanged()
    {
        foreach (var group in _groups)
            if (group.HasNewChildren())
                Mark(group.RectNode);
    }

    static void Solve(RectNode rect)
    {
        UiStatistics.CountLayout(rect);
        Measure(rect, Axis.Horizontal);
        Apply(rect, Axis.Horizontal);
        Measure(rect, Axis.Vertical);
        Apply(rect, Axis.Vertical);
    }

    /// <summary>Groups add up their children, so those come first.</summary>
    static void Measure(RectNode rect, Axis axis)
    {
        for (var i = 0; i < rect.ChildCount; i++)
            if (rect.Child(i) is RectNode { ActiveSelf: true } child)
                Measure(child, axis);
        for (var i = 0; i < rect.Components.Count; i++)
            if (rect.Components[i] is LayoutGroup { IsAtWork: true } group)
                group.Measure(axis);
    }

    static void Apply(RectNode rect, Axis axis)
    {
        for (var i = 0; i < rect.Components.Count; i++)
            if (rect.Components[i] is SizeFitter { Enabled: true } fitter)
                fitter.Apply(axis); // its size is what the group then divides
        for (var i = 0; i < rect.Components.Count; i++)
            if (rect.Components[i] is LayoutGroup { IsAtWork: true } group)
                group.Apply(axis);
        for (var i = 0; i < rect.ChildCount; i++)
            if (rect.Child(i) is RectNode { ActiveSelf: true } child)
                Apply(child, axis);
    }

    static bool HasGroup(RectNode rect)
    {
        for (var i = 0; i < rect.Components.Count; i++)
            if (rect.Components[i] is LayoutGroup { IsAtWork: true })
                return true;
        return false;
    }

    static bool HasFitter(RectNode rect)
    {
        for (var i = 0; i < rect.Components.Count; i++)
            if (rect.Components[i] is SizeFitter { Enabled: true })
                return true;
        return false;
    }
}
