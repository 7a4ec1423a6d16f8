namespace Mirevo.Engine;

/// <summary>Looks along its node's forward axis. Enabled ones draw each frame, in their order.</summary>
public sealed partial class Camera : Component
{
    static readonly List<Camera> all = [];

    [Authored] bool orthographic;
    [Authored] float viewAngle = 60, halfHeight = 5, near = .3f, far = 1000, order;
    [Authored] int layerMask = -1;
    [Authored] Rect viewport = new(0, 0, 1, 1);
    [Authored] CameraClear clear = CameraClear.Sky;
    [Authored] Color background = Color.Black;
    [Authored, Optional] Target? target;

    /// <summary>The first enabled one that is tagged "MainCamera".</summary>
    public static Camera? Main => all.Find(static camera => camera.Node.Tag == "MainCamera");

    /// <summary>Enabled ones, in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> All => all;

    internal static void GetAll(List<Camera> found)
    {
        found.Clear();
        found.AddRange(all);
    }

    /// <summary>Without perspective: sees <see cref="HalfHeight"/> up and down.</summary>
    public bool Orthographic { get => orthographic; set => orthographic = value; }

    /// <summary>From the lower to the upper edge, in degrees.</summary>
    public float ViewAngle { get => viewAngle; set => viewAngle = value; }

    public float HalfHeight { get => halfHeight; set => halfHeight = value; }
    public float Near { get => near; set => near = value; }
    public float Far { get => far; set => far = value; }

    /// <summary>Lower ones draw first.</summary>
    public float Order
    {
        get => order;
        set
        {
            order = value;
            if (!all.Remove(this))
                return;
            Enlist();
        }
    }

    /// <summary>One bit for each layer that it sees.</summary>
    public int LayerMask { get => layerMask; set => layerMask = value; }

    /// <summary>Its part of the target, 0 to 1; may lie partly outside.</summary>
    public Rect Viewport { get => viewport; set => viewport = value; }

    public CameraClear Clear { get => clear; set => clear = value; }
    public Color Background { get => background; set => background = value; }

    /// <summary>Null draws into the window.</summary>
    public Target? Target { get => target == null ? null : target; set => target = value; }

    /// <summary>Size of its picture in pixels.</summary>
    public Vector2 PixelSize => TargetSize * viewport.Size;

    public float Aspect => PixelSize is { Y: > 0 } size ? size.X / size.Y : 1;

    /// <summary>Leaves nothing of what its target showed before.</summary>
    internal bool FillsTarget => clear is CameraClear.Color or CameraClear.Sky && viewport == new Rect(0, 0, 1, 1);

    /// <summary>Lays flat things over the whole of what its target showed before, and has no effects.</summary>
    internal bool ShowsAllPlainly =>
        orthographic && !FillsTarget && viewport == new Rect(0, 0, 1, 1) && Get<IImageEffect>() is not Component { IsActive: true };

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
            var depth = near - far;
            if (orthographic)
                return new Matrix4x4(1 / (halfHeight * Aspect), 0, 0, 0, 0, 1 / halfHeight, 0, 0, 0, 0, 2 / depth, 0, 0, 0,
                    (far + near) / depth, 1);
            var zoom = 1 / MathF.Tan(float.DegreesToRadians(viewAngle) / 2);
            return new Matrix4x4(zoom / Aspect, 0, 0, 0, 0, zoom, 0, 0, 0, 0, (far + near) / depth, -1, 0, 0, 2 * far * near / depth, 0);
        }
    }

    /// <summary>Pixels from the bottom left of the target; Z is the distance along the forward axis, negative behind the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var clip = Vector4.Transform(new Vector4(point, 1), Matrix);
        var w = clip.W == 0 ? 1e-6f : clip.W;
        var place = (viewport.Min + (new Vector2(clip.X / w, clip.Y / w) + Vector2.One) / 2 * viewport.Size) * TargetSize;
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
        var start = ScreenToWorld(new Vector3(pixel, near));
        return orthographic ? new Ray(start, Node.Forward) : new Ray(start, ScreenToWorld(new Vector3(pixel, near + 1)) - start);
    }

    /// <summary>Takes over all settings but the order and the target.</summary>
    public void CopyFrom(Camera other)
    {
        (orthographic, viewAngle, halfHeight, near, far) = (other.orthographic, other.viewAngle, other.halfHeight, other.near, other.far);
        (layerMask, viewport, clear, background) = (other.layerMask, other.viewport, other.clear, other.background);
    }

    protected override void HookEnable() => Enlist();

    protected override void HookDisable()
    {
        all.Remove(this);
        ForgetScenery();
    }

    /// <summary>Also for those that only draw on request.</summary>
    protected override void HookFreed() => ForgetScenery();

    void Enlist()
    {
        var index = all.Count;
        while (index > 0 && all[index - 1].order > order)
            index--;
        all.Insert(index, this);
    }

    /// <summary>Each −1 to 1.</summary>
    (float Across, float Up) FromMiddle(Vector2 pixel)
    {
        var share = (pixel / TargetSize - viewport.Min) / viewport.Size;
        return (share.X * 2 - 1, share.Y * 2 - 1);
    }

    float HalfHeightAt(float distance) => orthographic ? halfHeight : distance * MathF.Tan(float.DegreesToRadians(viewAngle) / 2);
}
