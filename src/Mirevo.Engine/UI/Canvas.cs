namespace Mirevo.Engine;

/// <summary>
/// The surface that controls below it are drawn on. All screens show at least the design size: wide ones more at the sides,
/// narrow ones more above and below. (0, 0) of the world is the middle of the screen, and a unit of a canvas is one of the world.
/// </summary>
public sealed partial class Canvas : Component
{
    public const float DesignWidth = 1334, DesignHeight = 750;

    [Authored] CanvasMode mode = CanvasMode.Camera;
    [Authored, Optional] Camera? camera;
    [Authored] float planeDistance = 100;
    [Authored] string sortLayer = SortLayers.Default;
    [Authored] int sortOrder;
    [Authored] bool overrideSorting, opaque;

    Canvas? root;
    int rootStamp = -1;

    /// <summary>Pixels for each canvas unit.</summary>
    public static float ScreenScale => ScaleOf(ScreenPixels);

    /// <summary>What a canvas that fills the screen measures.</summary>
    public static Vector2 ScreenSize => ScreenPixels / ScreenScale;

    public CanvasMode Mode
    {
        get => RootCanvas.mode;
        set
        {
            if (mode == value)
                return;
            SetOrder(ref mode, value);
            Place();
        }
    }

    /// <summary>None draws like <see cref="CanvasMode.Overlay"/>.</summary>
    public Camera? Camera
    {
        get => RootCanvas.camera;
        set
        {
            if (ReferenceEquals(camera, value))
                return;
            SetOrder(ref camera, value);
            Place();
        }
    }

    /// <summary>Orders canvases of one sort order, the nearest last. It may be negative.</summary>
    public float PlaneDistance
    {
        get => planeDistance;
        set
        {
            if (planeDistance == value)
                return;
            SetOrder(ref planeDistance, value);
            Place();
        }
    }

    /// <summary>One of <see cref="SortLayers"/>.</summary>
    public string SortLayer { get => sortLayer; set => SetOrder(ref sortLayer, value); }

    public int SortOrder { get => sortOrder; set => SetOrder(ref sortOrder, value); }

    /// <summary>
    /// Its first picture has no clear parts. While that fills the screen, nothing beneath is drawn: neither canvases nor the scene.
    /// </summary>
    public bool Opaque { get => opaque; set => SetOrder(ref opaque, value); }

    /// <summary>Only for a canvas below another one: it sorts by itself instead of lying where it stands in the tree.</summary>
    public bool OverrideSorting
    {
        get => overrideSorting;
        set
        {
            if (overrideSorting == value)
                return;
            overrideSorting = value;
            Rejoin();
            Node?.TouchTree();
        }
    }

    /// <summary>The outermost canvas above, or this one.</summary>
    public Canvas RootCanvas
    {
        get
        {
            if (rootStamp == Surfaces.Stamp && root is not null)
                return root;
            root = Node?.Parent?.GetAbove<Canvas>() is { } above ? above.RootCanvas : this;
            rootStamp = IsActive ? Surfaces.Stamp : -1; // while it sleeps nobody tells of changes
            return root;
        }
    }

    public bool IsRoot => ReferenceEquals(RootCanvas, this);

    /// <summary>Fills the screen, so that nothing beyond its edges is ever seen.</summary>
    internal bool IsScreen => IsRoot && mode != CanvasMode.World;

    /// <summary>Drawn over all cameras.</summary>
    internal bool IsOverlay => Mode == CanvasMode.Overlay || Mode == CanvasMode.Camera && Camera == null;

    /// <summary>The camera that places on this canvas are seen through; none for those over all cameras.</summary>
    internal Camera? EventCamera => IsOverlay ? null : Camera;

    static Vector2 ScreenPixels => new(Screen.Width, Screen.Height);

    /// <summary>Converts a place on the screen, in pixels from the bottom left, to the plane of this canvas in the world.</summary>
    public Vector3 ScreenToWorld(Vector2 point)
    {
        var plane = RootCanvas.Node;
        if (EventCamera is not { } seen)
            return new Vector3((point - ScreenPixels / 2) / ScreenScale, plane.Position.Z);
        var ray = seen.Ray(point);
        return ray.At(ray.ToPlane(plane.Position, plane.Forward) ?? 0);
    }

    /// <summary>Pixels from the bottom left.</summary>
    public Vector2 WorldToScreen(Vector3 place)
        => EventCamera is { } seen ? seen.WorldToScreen(place).AsVector2() : place.AsVector2() * ScreenScale + ScreenPixels / 2;

    /// <summary>Lays a root canvas over what its camera sees, at once: windows ask for places in the frame that creates them.</summary>
    internal void Place()
    {
        if (Node is not RectNode rect || !IsRoot || mode == CanvasMode.World)
            return;
        var pixels = camera?.Target == null ? ScreenPixels : camera.PixelSize;
        var size = pixels / ScaleOf(pixels);
        rect.Pivot = new Vector2(.5f);
        rect.SetSize(size);
        if (mode == CanvasMode.Camera && camera != null)
        {
            var (eye, distance) = (camera.Node, planeDistance);
            if (camera.Orthographic)
                camera.HalfHeight = size.Y / 2; // a unit of the canvas is one of the world
            rect.Scale =
                new Vector3(camera.Orthographic ? 1 : 2 * distance * MathF.Tan(float.DegreesToRadians(camera.ViewAngle) / 2) / size.Y);
            rect.Rotation = eye.Rotation;
            rect.Position = eye.Position + eye.Forward * distance;
            return;
        }
        (rect.Scale, rect.Rotation, rect.Position) = (Vector3.One, Quaternion.Identity, new Vector3(0, 0, planeDistance));
    }

    protected override void HookWake()
    {
        wokenAt = Time.Real;
        Place();
    }

    protected override void HookEnable()
    {
        Place();
        Surfaces.Add(this);
        Node.TouchTree();
    }

    protected override void HookDisable()
    {
        Surfaces.Remove(this);
        Node.TouchTree();
    }

    protected override void HookParentChanged()
    {
        Rejoin();
        Place();
    }

    static float ScaleOf(Vector2 pixels) => Math.Min(pixels.X / DesignWidth, pixels.Y / DesignHeight);

    static void SetOrder<T>(ref T field, T value)
    {
        field = value;
        Surfaces.MarkOrder();
    }

    void Rejoin()
    {
        if (!IsActive)
            return;
        Surfaces.Remove(this);
        Surfaces.Add(this);
    }
}
