using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>
/// The controls of a canvas as one row of vertices. Only what changed is written anew; the order is collected again when
/// the tree below the canvas has another shape.
/// </summary>
sealed class CanvasContent(Canvas canvas)
{
    /// <summary>The first ones are in use.</summary>
    readonly List<DrawScope> _scopes = [];
    int _scopeCount;

    readonly List<int> _targets = [];
    CanvasEntry[] _entries = [];
    CanvasVertex[] _vertices = [], _spare = [];
    int _count;
    uint _treeVersion, _rootVersion;
    int _freedSprites;
    bool _isCollected, _hasNewOrder;

    public ReadOnlySpan<CanvasEntry> Entries => _entries.AsSpan(0, _count);

    /// <summary>Parts of the canvas that look different since somebody cleared this.</summary>
    public Patches Changes { get; } = new();

    /// <summary>From the canvas to the world.</summary>
    public Matrix4x4 Space => canvas.Node.Matrix;

    /// <summary>Indices of the entries that stop pointers.</summary>
    public ReadOnlySpan<int> Targets => CollectionsMarshal.AsSpan(_targets);

    public ReadOnlySpan<CanvasVertex> Vertices => _vertices.AsSpan(0, VertexCount);

    public int VertexCount { get; private set; }

    /// <summary>Makes order, scopes and vertices current. True when any vertex changed.</summary>
    public bool Refresh()
    {
        RefreshOrder();
        if (_freedSprites != Atlas.Freed)
            ForgetFreedSprites();
        return Write();
    }

    /// <summary>Whether the first picture lies under all of the canvas and hides what is behind.</summary>
    public bool FillsCanvas()
    {
        RefreshOrder();
        if (_count == 0)
            return false;
        var (graphic, scope) = (_entries[0].Graphic, _entries[0].Scope);
        if (scope.Alpha < 1 || graphic.Color.A < 1 || graphic.Tint.A < 1
            || graphic is not (Image { ActiveSprite: null or { IsDestroyed: false } } or RawImage))
            return false;
        var (whole, rect) = (canvas.RectNode.Rect, graphic.RectNode.Rect);
        Matrix4x4.Invert(Space, out var toCanvas);
        var matrix = graphic.Node.Matrix * toCanvas;
        var filled = Rect.Between(Vector2.Transform(rect.Min, matrix), Vector2.Transform(rect.Max, matrix)).Clipped(scope.Area);
        return filled.X <= whole.X + 1 && filled.Y <= whole.Y + 1 && filled.Right >= whole.Right - 1 && filled.Top >= whole.Top - 1;
    }

    /// <summary>Makes only what presses need current.</summary>
    public void RefreshOrder()
    {
        var root = canvas.Node.Root.TreeVersion;
        if (_treeVersion != canvas.Node.TreeVersion || _rootVersion != root && !canvas.IsRoot || !_isCollected)
            Collect();
        (_treeVersion, _rootVersion) = (canvas.Node.TreeVersion, root);
        Matrix4x4.Invert(canvas.Node.Matrix, out var toCanvas);
        for (var i = 0; i < _scopeCount; i++)
            _scopes[i].Refresh(toCanvas);
    }

    /// <summary>Their pages may hold other pictures by now.</summary>
    void ForgetFreedSprites()
    {
        _freedSprites = Atlas.Freed;
        foreach (ref readonly var entry in Entries)
            if (entry.Graphic is Image { ActiveSprite.IsDestroyed: true })
                entry.Graphic.MarkVertices();
    }

    void Collect()
    {
        _isCollected = _hasNewOrder = true;
        UiStatistics.CountCanvas(canvas.Node);
        _targets.Clear();
        foreach (ref readonly var entry in Entries)
            Changes.Add(entry.Area);
        Array.Clear(_entries, 0, _count);
        var before = _scopeCount;
        (_count, _scopeCount) = (0, 0);
        Collect(canvas.Node, ScopeAbove(canvas.Node.Parent));
        for (var i = _scopeCount; i < before; i++)
            _scopes[i].End();
    }

    /// <summary>A canvas that sorts by itself still fades and is cut with what lies around it.</summary>
    DrawScope? ScopeAbove(Node? node) => node == null ? null : ScopeOf(node, ScopeAbove(node.Parent));

    DrawScope? ScopeOf(Node node, DrawScope? scope)
    {
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not (CanvasGroup or RectClip or Canvas or ShapeMask) || !components[i].Enabled || components[i].IsLeaving)
                continue;
            if (_scopeCount == _scopes.Count)
                _scopes.Add(new DrawScope());
            var inner = _scopes[_scopeCount++];
            inner.Begin(scope, components[i]);
            scope = inner;
        }
        return scope;
    }

    void Collect(Node node, DrawScope? above)
    {
        var scope = ScopeOf(node, above)!; // the canvas itself is one
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Graphic { Enabled: true, IsLeaving: false } graphic)
                continue;
            if (_count == _entries.Length)
                Array.Resize(ref _entries, Math.Max(64, 2 * _count));
            if (graphic.HitTarget)
                _targets.Add(_count);
            _entries[_count++] = new CanvasEntry(graphic, scope);
        }
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (child.ActiveInTree && !DrawsElsewhere(child))
                Collect(child, scope);
        }
    }

    /// <summary>A canvas of its own there draws this part, or hides it.</summary>
    static bool DrawsElsewhere(Node node) => node.Get<Canvas>() is { } nested && (nested.OverrideSorting || !nested.Enabled);

    bool Write()
    {
        Matrix4x4.Invert(canvas.Node.Matrix, out var toCanvas);
        var (at, isMoved, isChanged) = (0, false, _hasNewOrder);
        _hasNewOrder = false;
        for (var i = 0; i < _count; i++)
        {
            ref var entry = ref _entries[i];
            if (entry.IsCurrent)
            {
                if (entry.Count > 0 && entry.HasNewPicture())
                    Changes.Add(entry.Area);
                if (isMoved)
                    Keep(ref entry, at);
                at += entry.Count;
                continue;
            }
            entry.Graphic.Freshen();
            entry.SetCurrent();
            Changes.Add(entry.Area);
            var length = entry.IsSeen(toCanvas, out var toPlace) ? entry.Graphic.Mesh.Count : 0;
            Changes.Add(entry.Area);
            isChanged |= length > 0 || entry.Count > 0; // controls also move while nobody sees them
            if (length != entry.Count && !isMoved)
            {
                isMoved = true;
                if (_spare.Length < _vertices.Length)
                    _spare = new CanvasVertex[_vertices.Length];
                _vertices.AsSpan(0, at).CopyTo(_spare);
                (_vertices, _spare) = (_spare, _vertices); // what follows is taken from where it was
            }
            if (_vertices.Length < at + length)
                Array.Resize(ref _vertices, Math.Max(256, 2 * (at + length)));
            if (length > 0)
                entry.Write(toPlace, _vertices.AsSpan(at, length));
            (entry.First, entry.Count) = (at, length);
            at += length;
        }
        VertexCount = at;
        return isChanged;
    }

    void Keep(ref CanvasEntry entry, int at)
    {
        if (_vertices.Length < at + entry.Count)
            Array.Resize(ref _vertices, Math.Max(256, 2 * (at + entry.Count)));
        _spare.AsSpan(entry.First, entry.Count).CopyTo(_vertices.AsSpan(at));
        entry.First = at;
    }
}
