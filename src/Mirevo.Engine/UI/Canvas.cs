namespace Mirevo.Engine;

/// <summary>
/// The surface that controls below it are drawn on. All screens show at least the design size: wide ones more at the sides,
/// narrow ones more above and below. (0, 0) of the world is the middle of the screen, and a unit of a canvas is one of the world.
/// </summary>
public sealed partial class Canvas : Component
{
    public const float DesignWidth = 1334, DesignHeight = 750;

    [Authored] CanvasMode _mode = CanvasMode.Camera;
    [Authored, Optional] Camera? _camera;
    [Authored] float _planeDistance = 100;
    [Authored] string _sortLayer = SortLayers.Default;
    [Authored] int _sortOrder;
    [Authored] bool _overrideSorting, _opaque;

    Canvas? _root;
    int _rootStamp = -1;

    /// <summary>Pixels for each canvas unit.</summary>
    public static float ScreenScale => ScaleOf(ScreenPixels);

    /// <summary>What a canvas that fills the screen measures.</summary>
    public static Vector2 ScreenSize => ScreenPixels / ScreenScale;

    public CanvasMode Mode
    {
        get => RootCanvas._mode;
        set
        {
            if (_mode == value)
                return;
            SetOrder(ref _mode, value);
            Place();
        }
    }

    /// <summary>None draws like <see cref="CanvasMode.Overlay"/>.</summary>
    public Camera? Camera
    {
        get => RootCanvas._camera;
        set
        {
            if (ReferenceEquals(_camera, value))
                return;
            SetOrder(ref _camera, value);
            Place();
        }
    }

    /// <summary>Orders canvases of one sort order, the nearest last. It may be negative.</summary>
    public float PlaneDistance
    {
        get => _planeDistance;
        set
        {
            if (_planeDistance == value)
                return;
            SetOrder(ref _planeDistance, value);
            Place();
        }
    }

    /// <summary>One of <see cref="SortLayers"/>.</summary>
    public string SortLayer { get => _sortLayer; set => SetOrder(ref _sortLayer, value); }

    public int SortOrder { get => _sortOrder; set => SetOrder(ref _sortOrder, value); }

    /// <summary>
    /// Its first picture has no clear parts. While that fills the screen, nothing beneath is drawn: neither canvases nor the scene.
    /// </summary>
    public bool Opaque { get => _opaque; set => SetOrder(ref _opaque, value); }

    /// <summary>Only for a canvas below another one: it sorts by itself instead of lying where it stands in the tree.</summary>
    public bool OverrideSorting
    {
        get => _overrideSorting;
        set
        {
            if (_overrideSorting == value)
                return;
            _overrideSorting = value;
            Rejoin();
            Node?.TouchTree();
        }
    }

    /// <summary>The outermost canvas above, or this one.</summary>
    public Canvas RootCanvas
    {
        get
        {
            if (_rootStamp == Surfaces.Stamp && _root is not null)
                return _root;
            _root = Node?.Parent?.GetAbove<Canvas>() is { } above ? above.RootCanvas : this;
            _rootStamp = IsActive ? Surfaces.Stamp : -1; // while it sleeps nobody tells of changes
            return _root;
        }
    }

    public bool IsRoot => ReferenceEquals(RootCanvas, this);

    /// <summary>Fills the screen, so that nothing beyond its edges is ever seen.</summary>
    internal bool IsScreen => IsRoot && _mode != CanvasMode.World;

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

    /// <summary>
    /// Lays a root canvas over what its camera sees, at once: windows ask for places in the frame that creates them. While it is switched
    /// off it doesn't follow the window.
    /// </summary>
    public void Place()
    {
        if (Node is not RectNode rect || !IsRoot || _mode == CanvasMode.World)
            return;
        var pixels = _camera?.Target == null ? ScreenPixels : _camera.PixelSize;
        var size = pixels / ScaleOf(pixels);
        rect.Pivot = new Vector2(.5f);
        rect.SetSize(size);
        if (_mode == CanvasMode.Camera && _camera != null)
        {
            var (eye, distance) = (_camera.Node, _planeDistance);
            if (_camera.Orthographic)
                _camera.HalfHeight = size.Y / 2; // a unit of the canvas is one of the world
            rect.Scale =
                new Vector3(_camera.Orthographic ? 1 : 2 * distance * MathF.Tan(float.DegreesToRadians(_camera.ViewAngle) / 2) / size.Y);
            rect.Rotation = eye.Rotation;
            rect.Position = eye.Position + eye.Forward * distance;
            return;
        }
        (rect.Scale, rect.Rotation, rect.Position) = (Vector3.One, Quaternion.Identity, new Vector3(0, 0, _planeDistance));
    }

    protected override void HookWake()
    {
        _wokenAt = Time.Real;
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
