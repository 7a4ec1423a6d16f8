namespace Mirevo.Engine;

public enum Axis { Horizontal, Vertical }

public enum Edge { Left, Right, Top, Bottom }

/// <summary>
/// A node with a size. Its anchors are shares of the parent's rectangle: where they differ, the node grows with the parent.
/// </summary>
public sealed class RectNode : Node
{
    Vector2 _anchorMin = new(.5f), _anchorMax = new(.5f), _pivot = new(.5f);
    Vector2 _anchoredPosition, _sizeDelta = new(100);
    Rect _rect;

    public RectNode(string name = "Rect", Node? parent = null) : base(name, parent) => Solve();

    internal RectNode(string name, Node? parent, bool inGame) : base(name, parent, inGame) => Solve();

    public Vector2 AnchorMin { get => _anchorMin; set => Set(ref _anchorMin, value); }
    public Vector2 AnchorMax { get => _anchorMax; set => Set(ref _anchorMax, value); }

    /// <summary>The node's own point, as shares of its size: it turns and grows around it.</summary>
    public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }

    /// <summary>Place of the pivot relative to its anchor point.</summary>
    public Vector2 AnchoredPosition { get => _anchoredPosition; set => Set(ref _anchoredPosition, value); }

    /// <summary>How much larger than the space between its anchors.</summary>
    public Vector2 SizeDelta { get => _sizeDelta; set => Set(ref _sizeDelta, value); }

    /// <summary>Distance of the lower left corner from its anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    public Vector2 OffsetMax
    {
        get => _anchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>In its own space: the pivot is (0, 0).</summary>
    public Rect Rect => _rect;

    public Vector2 Size => _rect.Size;

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        corners[0] = PointToWorld(new Vector3(_rect.X, _rect.Y, 0));
        corners[1] = PointToWorld(new Vector3(_rect.X, _rect.Top, 0));
        corners[2] = PointToWorld(new Vector3(_rect.Right, _rect.Top, 0));
        corners[3] = PointToWorld(new Vector3(_rect.Right, _rect.Y, 0));
    }

    /// <summary>Gives it a size whatever its anchors are.</summary>
    public void SetSize(Axis axis, float size)
    {
        var (delta, between) = (_sizeDelta, ParentRect().Size * (_anchorMax - _anchorMin));
        if (axis == Axis.Horizontal)
            delta.X = size - between.X;
        else
            delta.Y = size - between.Y;
        SizeDelta = delta;
    }

    public void SetSize(Vector2 size) => SizeDelta = size - ParentRect().Size * (_anchorMax - _anchorMin);

    /// <summary>Ties it to one edge of the parent, at a distance and with a size along that axis.</summary>
    public void SetInset(Edge edge, float inset, float size)
    {
        var horizontal = edge is Edge.Left or Edge.Right;
        var atEnd = edge is Edge.Right or Edge.Top;
        var anchor = atEnd ? 1f : 0f;
        var place = atEnd ? -inset - size * (1 - Along(_pivot)) : inset + size * Along(_pivot);
        _anchorMin = With(_anchorMin, anchor);
        _anchorMax = With(_anchorMax, anchor);
        _sizeDelta = With(_sizeDelta, size);
        _anchoredPosition = With(_anchoredPosition, place);
        Solve();

        float Along(Vector2 value) => horizontal ? value.X : value.Y;
        Vector2 With(Vector2 value, float along) => horizontal ? value with { X = along } : value with { Y = along };
    }

    /// <summary>Fills the parent but for these distances.</summary>
    public void Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (_anchorMin, _anchorMax) = (Vector2.Zero, Vector2.One);
        SetOffsets(new Vector2(left, bottom), new Vector2(-right, -top));
    }

    internal override void CopyPlace(Node source)
    {
        base.CopyPlace(source);
        if (source is not RectNode other)
            return;
        (_anchorMin, _anchorMax, _pivot) = (other._anchorMin, other._anchorMax, other._pivot);
        (_anchoredPosition, _sizeDelta) = (other._anchoredPosition, other._sizeDelta);
        Solve();
    }

    /// <summary>Moving a rectangle freely moves it relative to its anchors.</summary>
    private protected override void SetLocalPosition(Vector3 local)
    {
        _anchoredPosition += new Vector2(local.X - LocalPosition.X, local.Y - LocalPosition.Y);
        PutAt(local);
    }

    private protected override void PlaceUnderNewParent()
    {
        base.PlaceUnderNewParent();
        Solve();
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        _sizeDelta = max - min;
        _anchoredPosition = min + _sizeDelta * _pivot;
        Solve();
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Solve();
    }

    Rect ParentRect() => Parent is RectNode parent ? parent._rect : default;

    /// <summary>Works out rectangle and place at once; tells components and children when the rectangle is another one.</summary>
    void Solve()
    {
        var parent = ParentRect();
        var size = parent.Size * (_anchorMax - _anchorMin) + _sizeDelta;
        var anchor = parent.Min + parent.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot);
        PutAt(new Vector3(anchor + _anchoredPosition, LocalPosition.Z));

        var solved = new Rect(-size * _pivot, size);
        if (_rect == solved)
            return;
        _rect = solved;
        for (var i = 0; i < Components.Count; i++)
            Life.Call(Components[i], Component.Hooks.RectChanged, "rect changed");
        for (var i = 0; i < ChildCount; i++)
            if (Child(i) is RectNode child)
                child.Solve();
    }
}
