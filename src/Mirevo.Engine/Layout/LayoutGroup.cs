namespace Mirevo.Engine;

/// <summary>
/// Places the children of its node. Inactive and ignored ones take no space. Switched off, it leaves them where they are.
/// </summary>
public abstract class LayoutGroup : Component, ILayoutSource
{
    [Authored] Padding _padding;
    [Authored] Align _childAlign;

    readonly float[] _sizes = new float[6]; // min, preferred, flexible for each axis
    uint _knownTree;
    bool _isFinishing;

    public Padding Padding { get => _padding; set => Set(ref _padding, value); }

    /// <summary>Where the children lie when there is room left.</summary>
    public Align ChildAlign { get => _childAlign; set => Set(ref _childAlign, value); }

    /// <summary>The children in the order in which they are placed.</summary>
    protected List<RectNode> Placed { get; } = [];

    internal bool IsAtWork => Enabled && !IsLeaving || _isFinishing;

    /// <summary>Places the children at once, along one axis.</summary>
    public void LayoutNow(Axis axis)
    {
        Measure(axis);
        Apply(axis);
    }

    public float LayoutSize(Axis axis, LayoutMeasure measure) => _sizes[(int)axis * 3 + (int)measure];

    internal void Measure(Axis axis)
    {
        Placed.Clear();
        for (var i = 0; i < Node.ChildCount; i++)
            if (Node.Child(i) is RectNode { ActiveSelf: true, IsDestroyed: false } child
                && child.Get<LayoutElement>() is not { Enabled: true, Ignore: true })
                Placed.Add(child);
        var (min, preferred, flexible) = MeasureChildren(axis);
        (_sizes[(int)axis * 3], _sizes[(int)axis * 3 + 1], _sizes[(int)axis * 3 + 2]) = (min, preferred, flexible);
    }

    internal bool HasNewChildren()
    {
        var isNew = _knownTree != Node.TreeVersion;
        _knownTree = Node.TreeVersion;
        return isNew;
    }

    /// <summary>What the group asks for, with its padding.</summary>
    protected abstract (float Min, float Preferred, float Flexible) MeasureChildren(Axis axis);

    protected internal abstract void Apply(Axis axis);

    /// <summary>Puts a child at a distance from the left or the top edge.</summary>
    protected static void Place(RectNode child, Axis axis, float at, float size)
        => child.SetInset(axis == Axis.Horizontal ? Edge.Left : Edge.Top, at, size);

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Mark();
    }

    protected override void HookEnable()
    {
        Layout.Add(this);
        Mark();
    }

    /// <summary>Whoever switches a group off wants the children where it would have put them.</summary>
    protected override void HookDisable()
    {
        if (Node.ActiveInTree)
        {
            _isFinishing = true;
            Layout.Finish(RectNode);
            _isFinishing = false;
        }
        Layout.Remove(this);
    }

    protected override void HookRectChanged() => Mark();

    void Mark()
    {
        if (Node is RectNode { ActiveInTree: true } rect)
            Layout.Mark(rect);
    }
}
