namespace Mirevo.Engine;

/// <summary>All canvases that sort by themselves, in the order in which they lie above each other.</summary>
static class Surfaces
{
    static readonly List<Canvas> _all = [];
    static int _sortedIn = -1;
    static int _lowestSeen;

    static Surfaces() => Screen.Resized.Add(PlaceAll);

    /// <summary>Rises when a canvas comes, goes or moves: those below may have another root then.</summary>
    public static int Stamp { get; private set; }

    /// <summary>Lowest first.</summary>
    public static List<Canvas> Sorted
    {
        get
        {
            if (_sortedIn != Time.Frame)
                Sort();
            return _all;
        }
    }

    /// <summary>Something in front fills the whole screen.</summary>
    public static bool IsCovered(Canvas canvas)
    {
        if (_sortedIn != Time.Frame)
            Sort();
        return canvas.TreeOrder < _lowestSeen && canvas.EventCamera?.Target == null; // what is drawn into textures has its own surroundings
    }

    /// <summary>The same question for what lies behind all canvases.</summary>
    public static bool IsSceneCovered
    {
        get
        {
            if (_sortedIn != Time.Frame)
                Sort();
            return _lowestSeen >= 0;
        }
    }

    public static void MarkOrder() => _sortedIn = -1;

    public static void Add(Canvas canvas)
    {
        Stamp++;
        if (!canvas.IsRoot && !canvas.OverrideSorting)
            return;
        _all.Add(canvas);
        DrawList.World.Add(canvas);
        DrawList.Overlay.Add(canvas); // it knows itself where it is seen: that changes while a window is open
        _sortedIn = -1;
    }

    public static void Remove(Canvas canvas)
    {
        Stamp++;
        if (!_all.Remove(canvas))
            return;
        DrawList.Overlay.Remove(canvas);
        DrawList.World.Remove(canvas);
    }

    /// <summary>Tells the pictures on all canvases that they are needed, also where another window hides them.</summary>
    public static void KeepRooms()
    {
        foreach (var canvas in _all)
            foreach (ref readonly var entry in canvas.Content.Entries)
                if (entry.Graphic.Room is { } room)
                    room.UsedIn = Time.Frame;
    }

    /// <summary>Orders change at any time and cost nothing then: this puts right the few that stand wrong.</summary>
    static void Sort()
    {
        _sortedIn = Time.Frame;
        for (var i = 0; i < _all.Count; i++)
        {
            var canvas = _all[i];
            var at = i;
            for (; at > 0 && IsAbove(_all[at - 1], canvas); at--)
                _all[at] = _all[at - 1];
            _all[at] = canvas;
        }
        _lowestSeen = -1;
        for (var i = 0; i < _all.Count; i++)
        {
            _all[i].TreeOrder = i;
            if (_all[i].Opaque && _all[i].IsScreen && _all[i].EventCamera?.Target == null && _all[i].Content.FillsCanvas())
                _lowestSeen = i;
        }
    }

    /// <summary>Controls that hear of their new size may open and close windows.</summary>
    static void PlaceAll()
    {
        foreach (var canvas in new SteadyWalk<Canvas>(_all))
            if (!canvas.IsDestroyed)
                canvas.Place();
    }

    static bool IsAbove(Canvas a, Canvas b)
    {
        if (a.IsOverlay != b.IsOverlay)
            return a.IsOverlay;
        var order = (a.EventCamera?.Order ?? 0).CompareTo(b.EventCamera?.Order ?? 0);
        if (order == 0)
            order = a.SortRank.CompareTo(b.SortRank);
        if (order == 0)
            order = a.SortOrder.CompareTo(b.SortOrder);
        if (order == 0)
            order = b.RootCanvas.PlaneDistance.CompareTo(a.RootCanvas.PlaneDistance);
        return order != 0 ? order > 0 : IsLaterInTree(a.Node, b.Node);
    }

    static bool IsLaterInTree(Node a, Node b)
    {
        var (depthA, depthB) = (DepthOf(a), DepthOf(b));
        var (upperA, upperB) = (a, b);
        for (var depth = depthA; depth > depthB; depth--)
            upperA = upperA.Parent!;
        for (var depth = depthB; depth > depthA; depth--)
            upperB = upperB.Parent!;
        if (ReferenceEquals(upperA, upperB))
            return depthA > depthB; // one holds the other
        while (!ReferenceEquals(upperA.Parent, upperB.Parent))
            (upperA, upperB) = (upperA.Parent!, upperB.Parent!);
        return upperA.SiblingIndex > upperB.SiblingIndex;
    }

    static int DepthOf(Node node)
    {
        var depth = 0;
        for (var above = node.Parent; above is not null; above = above.Parent)
            depth++;
        return depth;
    }
}
