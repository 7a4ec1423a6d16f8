namespace Mirevo.Engine;

/// <summary>Looks along its node's forward axis. Enabled ones draw each frame, in their order.</summary>
public sealed partial class Camera : Component
{
    static readonly List<Camera> _all = [];

    [Authored] bool _orthographic;
    [Authored] float _viewAngle = 60, _halfHeight = 5, _near = .3f, _far = 1000, _order;
    [Authored] int _layerMask = -1;
    [Authored] Rect _viewport = new(0, 0, 1, 1);
    [Authored] CameraClear _clear = CameraClear.Sky;
    [Authored] Color _background = Color.Black;
    [Authored, Optional] Target? _target;

    /// <summary>The first enabled one that is tagged "MainCamera".</summary>
    public static Camera? Main => _all.Find(static camera => camera.Node.Tag == "MainCamera");

    /// <summary>Enabled ones, in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> All => _all;

    internal static void GetAll(List<Camera> found)
    {
        found.Clear();
        found.AddRange(_all);
    }

    /// <summary>Without perspective: sees <see cref="HalfHeight"/> up and down.</summary>
    public bool Orthographic { get => _orthographic; set => _orthographic = value; }

    /// <summary>From the lower to the upper edge, in degrees.</summary>
    public float ViewAngle { get => _viewAngle; set => _viewAngle = value; }

    public float HalfHeight { get => _halfHeight; set => _halfHeight = value; }
    public float Near { get => _near; set => _near = value; }
    public float Far { get => _far; set => _far = value; }

    /// <summary>Lower ones draw first.</summary>
    public float Order
    {
        get => _order;
        set
        {
            _order = value;
            if (!_all.Remove(this))
                return;
            Enlist();
        }
    }

    /// <summary>One bit for each layer that it sees.</summary>
    public int LayerMask { get => _layerMask; set => _layerMask = value; }

    /// <summary>Its part of the target, 0 to 1; may lie partly outside.</summary>
    public Rect Viewport { get => _viewport; set => _viewport = value; }

    public CameraClear Clear { get => _clear; set => _clear = value; }
    public Color Background { get => _background; set => _background = value; }

    /// <summary>Null draws into the window.</summary>
    public Target? Target { get => _target == null ? null : _target; set => _target = value; }

    /// <summary>Size of its picture in pixels.</summary>
    public Vector2 PixelSize => TargetSize * _viewport.Size;

    public float Aspect => PixelSize is { Y: > 0 } size ? size.X / size.Y : 1;

    /// <summary>Leaves nothing of what its target showed before.</summary>
    internal bool FillsTarget => _clear is CameraClear.Color or CameraClear.Sky && _viewport == new Rect(0, 0, 1, 1);

    /// <summary>Lays flat things over the whole of what its target showed before, and has no effects.</summary>
    internal bool ShowsAllPlainly =>
        _orthographic && !FillsTarget && _viewport == new Rect(0, 0, 1, 1) && Get<IImageEffect>() is not Component { IsActive: true };

    Vector2 TargetSize => Target is { } into ? new Vector2(into.Width, into.Height) : new Vector2(Screen.Width, Screen.Height);

    /// <summary>World to clip space. The one place where the left-handed world is turned to suit OpenGL.</summary>
    public Matrix4x4 Matrix => View * Projection;

    /// <summary>World to the camera's space: +X right, +Y up, −Z forward.</summary>
    Matrix4x4 View
    {
        get
        {
            var (right, up, forward, place) = (Node.Right, Node.Up, Node.Forward, Node.Position);
            return new Matrix4x4(
                right.X, up.X, -forward.X, 0,
                right.Y, up.Y, -forward.Y, 0,
                right.Z, up.Z, -forward.Z, 0,
                -Vector3.Dot(right, place), -Vector3.Dot(up, place), Vector3.Dot(forward, place), 1);
        }
    }

    Matrix4x4 Projection
    {
        get
        {
            var depth = _near - _far;
            if (_orthographic)
                return new Matrix4x4(1 / (_halfHeight * Aspect), 0, 0, 0, 0, 1 / _halfHeight, 0, 0, 0, 0, 2 / depth, 0, 0, 0,
                    (_far + _near) / depth, 1);
            var zoom = 1 / MathF.Tan(float.DegreesToRadians(_viewAngle) / 2);
            return new Matrix4x4(zoom / Aspect, 0, 0, 0, 0, zoom, 0, 0, 0, 0, (_far + _near) / depth, -1,
                0, 0, 2 * _far * _near / depth, 0);
        }
    }

    /// <summary>Pixels from the bottom left of the target; Z is the distance along the forward axis, negative behind the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var clip = Vector4.Transform(new Vector4(point, 1), Matrix);
        var w = clip.W == 0 ? 1e-6f : clip.W;
        var place = (_viewport.Min + (new Vector2(clip.X / w, clip.Y / w) + Vector2.One) / 2 * _viewport.Size) * TargetSize;
        return new Vector3(place, Vector3.Dot(point - Node.Position, Node.Forward));
    }

    /// <summary>The other way round.</summary>
    /// <param name="pixel">Z is the distance along the forward axis.</param>
    public Vector3 ScreenToWorld(Vector3 pixel)
    {
        var (across, up) = FromMiddle(new Vector2(pixel.X, pixel.Y));
        var half = HalfHeightAt(pixel.Z);
        return Node.Position + Node.Forward * pixel.Z + Node.Right * (across * half * Aspect) + Node.Up * (up * half);
    }

    /// <summary>Through a pixel, away from the camera, beginning at its near plane.</summary>
    public Ray Ray(Vector2 pixel)
    {
        var start = ScreenToWorld(new Vector3(pixel, _near));
        return _orthographic ? new Ray(start, Node.Forward) : new Ray(start, ScreenToWorld(new Vector3(pixel, _near + 1)) - start);
    }

    /// <summary>Takes over all settings but the order and the target.</summary>
    public void CopyFrom(Camera other)
    {
        (_orthographic, _viewAngle, _halfHeight) = (other._orthographic, other._viewAngle, other._halfHeight);
        (_near, _far) = (other._near, other._far);
        (_layerMask, _viewport, _clear, _background) = (other._layerMask, other._viewport, other._clear, other._background);
    }

    protected override void HookEnable() => Enlist();

    protected override void HookDisable()
    {
        _all.Remove(this);
        ForgetScenery();
    }

    /// <summary>Also for those that only draw on request.</summary>
    protected override void HookFreed() => ForgetScenery();

    void Enlist()
    {
        var index = _all.Count;
        while (index > 0 && _all[index - 1]._order > _order)
            index--;
        _all.Insert(index, this);
    }

    /// <summary>Each −1 to 1.</summary>
    (float Across, float Up) FromMiddle(Vector2 pixel)
    {
        var share = (pixel / TargetSize - _viewport.Min) / _viewport.Size;
        return (share.X * 2 - 1, share.Y * 2 - 1);
    }

    float HalfHeightAt(float distance) => _orthographic ? _halfHeight : distance * MathF.Tan(float.DegreesToRadians(_viewAngle) / 2);
}
