namespace Mirevo.Engine;

/// <summary>
/// Base of everything drawn on a canvas. Its mesh is made when first needed after a change, in its own space: moving a control
/// costs no new mesh. Classes that override hooks call the base.
/// </summary>
public abstract class Graphic : Component, ILayoutSource
{
    static readonly VertexList building = new();
    static readonly List<MeshModifier> modifiers = [];

    [Authored] Color color = Color.White;
    [Authored, Optional] Material? material;
    [Authored] bool hitTarget;

    Canvas? canvas;
    bool isCanvasKnown, isStale = true, isColorStale;
    Color tint = Color.White;

    public Color Color
    {
        get => color;
        set
        {
            if (color == value)
                return;
            color = value;
            MarkColor();
        }
    }

    /// <summary>None draws with the common program of all controls. Belongs to whoever made it.</summary>
    public Material? Material
    {
        get => material;
        set
        {
            if (ReferenceEquals(material, value))
                return;
            material = value;
            MarkMaterial();
        }
    }

    /// <summary>Whether it stops pointers; without it they reach what lies behind.</summary>
    public bool HitTarget
    {
        get => hitTarget;
        set
        {
            if (hitTarget == value)
                return;
            hitTarget = value;
            Node?.TouchTree();
        }
    }

    /// <summary>The nearest canvas above.</summary>
    public Canvas? Canvas
    {
        get
        {
            if (!isCanvasKnown || canvas is { IsDestroyed: true })
                canvas = GetAbove<Canvas>();
            isCanvasKnown = Node.ActiveInTree;
            return canvas;
        }
    }

    /// <summary>Multiplies the colour while a control shows a state; never part of <see cref="Color"/>.</summary>
    internal Color Tint
    {
        get => tint;
        set
        {
            if (tint == value)
                return;
            tint = value;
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
        if (isStale)
            return;
        isStale = true;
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
        mesh.AddQuad(rect.Min, rect.Max, color, Vector2.Zero, Vector2.One);
    }

    /// <summary>Where a new vertex finds its picture unless told otherwise.</summary>
    private protected virtual Ink Ink => new(0, Ink.Plain);

    public virtual float LayoutSize(Axis axis, LayoutMeasure measure) => -1;

    protected override void HookEnable()
    {
        isCanvasKnown = false;
        Node.TouchTree();
    }

    protected override void HookDisable() => Node.TouchTree();

    protected override void HookRectChanged() => MarkVertices();

    protected override void HookParentChanged() => isCanvasKnown = false;

    /// <summary>Brings the mesh up to date.</summary>
    internal void Freshen()
    {
        if (isColorStale && !isStale && !Mesh.TryRecolor(color))
            isStale = true;
        isColorStale = false;
        if (!isStale && Room is not { IsLost: true })
            return;
        isStale = false;
        UiStatistics.CountMesh(Node);
        building.Clear();
        building.Ink = Ink;
        try
        {
            BuildMesh(building);
            Node.GetAll(modifiers);
            foreach (var modifier in modifiers)
                if (modifier.ComesFirst)
                    modifier.Modify(building);
            foreach (var modifier in modifiers)
                if (!modifier.ComesFirst)
                    modifier.Modify(building);
        }
        catch (Exception exception) { Log.Exception(exception, $"mesh of '{Node.Path}'"); }
        Mesh.Take(building, color, isModified: modifiers.Count > 0);
        modifiers.Clear();
        MeshBuilt();
    }

    /// <summary>The mesh is new; it may still be changed.</summary>
    private protected virtual void MeshBuilt() { }

    void MarkColor()
    {
        isColorStale = true;
        DrawVersion++;
    }
}
