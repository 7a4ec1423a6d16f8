namespace Mirevo.Engine;

/// <summary>
/// Base of everything drawn on a canvas. Its mesh is made when first needed after a change, in its own space: moving a control
/// costs no new mesh. Classes that override hooks call the base.
/// </summary>
public abstract class Graphic : Component, ILayoutSource
{
    static readonly VertexList _building = new();
    static readonly List<MeshModifier> _modifiers = [];

    [Authored] Color _color = Color.White;
    [Authored, Optional] Material? _material;
    [Authored] bool _hitTarget;

    Canvas? _canvas;
    bool _isCanvasKnown, _isStale = true, _isColorStale;
    Color _tint = Color.White;

    public Color Color
    {
        get => _color;
        set
        {
            if (_color == value)
                return;
            _color = value;
            MarkColor();
        }
    }

    /// <summary>None draws with the common program of all controls. Belongs to whoever made it.</summary>
    public Material? Material
    {
        get => _material;
        set
        {
            if (ReferenceEquals(_material, value))
                return;
            _material = value;
            MarkMaterial();
        }
    }

    /// <summary>Whether it stops pointers; without it they reach what lies behind.</summary>
    public bool HitTarget
    {
        get => _hitTarget;
        set
        {
            if (_hitTarget == value)
                return;
            _hitTarget = value;
            Node?.TouchTree();
        }
    }

    /// <summary>The nearest canvas above.</summary>
    public Canvas? Canvas
    {
        get
        {
            if (!_isCanvasKnown || _canvas is { IsDestroyed: true })
                _canvas = GetAbove<Canvas>();
            _isCanvasKnown = Node.ActiveInTree;
            return _canvas;
        }
    }

    /// <summary>Multiplies the colour while a control shows a state; never part of <see cref="Color"/>.</summary>
    internal Color Tint
    {
        get => _tint;
        set
        {
            if (_tint == value)
                return;
            _tint = value;
            DrawVersion++;
        }
    }

    internal ControlMesh Mesh { get; } = new();

    /// <summary>Rises when the control must be drawn anew though it has not moved.</summary>
    internal uint DrawVersion { get; private set; } = 1;

    /// <summary>The control's own picture, for those that are not on the shared pages.</summary>
    internal virtual Texture? OwnTexture => null;

    /// <summary>Where the mesh finds its picture on the shared pages.</summary>
    internal virtual TakenRoom? Room => null;

    /// <summary>The shape of the mesh depends on something that changed.</summary>
    public void MarkVertices()
    {
        if (_isStale)
            return;
        _isStale = true;
        DrawVersion++;
    }

    /// <summary>The size that the control asks of its layout changed.</summary>
    public void MarkLayout()
    {
        if (Node is RectNode { ActiveInTree: true } rect)
            Layout.Mark(rect);
    }

    /// <summary>To be called after changing values of its material, too.</summary>
    public void MarkMaterial() => DrawVersion++;

    public void MarkAll()
    {
        MarkVertices();
        MarkLayout();
        MarkMaterial();
    }

    /// <summary>Whether a point in the control's own space belongs to it; it lies within the rectangle already.</summary>
    public virtual bool IsHit(Vector2 point) => true;

    /// <summary>Makes the mesh in the control's own space. Without an override, one rectangle in its colour.</summary>
    protected virtual void BuildMesh(VertexList mesh)
    {
        var rect = RectNode.Rect;
        mesh.AddQuad(rect.Min, rect.Max, _color, Vector2.Zero, Vector2.One);
    }

    /// <summary>Where a new vertex finds its picture unless told otherwise.</summary>
    private protected virtual Ink Ink => new(0, Ink.Plain);

    public virtual float LayoutSize(Axis axis, LayoutMeasure measure) => -1;

    protected override void HookEnable()
    {
        _isCanvasKnown = false;
        Node.TouchTree();
    }

    protected override void HookDisable() => Node.TouchTree();

    protected override void HookRectChanged() => MarkVertices();

    protected override void HookParentChanged() => _isCanvasKnown = false;

    /// <summary>Brings the mesh up to date.</summary>
    internal void Freshen()
    {
        if (_isColorStale && !_isStale && !Mesh.TryRecolor(_color))
            _isStale = true;
        _isColorStale = false;
        if (!_isStale && Room is not { IsLost: true })
            return;
        _isStale = false;
        UiStatistics.CountMesh(Node);
        _building.Clear();
        _building.Ink = Ink;
        try
        {
            BuildMesh(_building);
            Node.GetAll(_modifiers);
            foreach (var modifier in _modifiers)
                if (modifier.ComesFirst)
                    modifier.Modify(_building);
            foreach (var modifier in _modifiers)
                if (!modifier.ComesFirst)
                    modifier.Modify(_building);
        }
        catch (Exception exception) { Log.Exception(exception, $"mesh of '{Node.Path}'"); }
        Mesh.Take(_building, _color, isModified: _modifiers.Count > 0);
        _modifiers.Clear();
        MeshBuilt();
    }

    /// <summary>The mesh is new; it may still be changed.</summary>
    private protected virtual void MeshBuilt() { }

    void MarkColor()
    {
        _isColorStale = true;
        DrawVersion++;
    }
}
