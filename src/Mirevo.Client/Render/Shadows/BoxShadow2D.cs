namespace Mirevo.Client.Render;

/// <summary>The shadow of something that fills a box: its foot, the same moved by the light, and what lies between.</summary>
public abstract class BoxShadow2D : Shadow2D
{
    const string Ground = "Ground";
    const float Flat = 1e-4f;

    static readonly int[] _trangleIndice = [0, 2, 1, 3, 5, 4, 0, 3, 2, 0, 5, 3];

    /// <summary>Width and depth of the foot.</summary>
    public Vector2 Size = Vector2.One;

    public float Height = 1;

    readonly Vector3[] _outline = new Vector3[6];
    readonly ByteColor[] _colors = new ByteColor[6];
    Mesh? _mesh;

    /// <summary>Among the shadows on the ground.</summary>
    protected abstract int Order { get; }

    public override void UpdateShadow(Light2D light) => RebuildShaow(Node.DirectionToLocal(light.Node.Forward), light.ShadowColor);

    /// <param name="direction">Of the light, in the node's own space. Along the ground it throws no shadow that could be drawn.</param>
    public void RebuildShaow(Vector3 direction, Color color)
    {
        if (MathF.Abs(direction.Z) < Flat)
            return;
        var shift = new Vector2(direction.X, direction.Y) * (Height / direction.Z);
        var half = Size / 2;
        var (from, back) = (shift.X > 0, shift.Y > 0) switch // a corner beside the way of the shadow, and the one behind it
        {
            (true, true) => (new Vector2(-half.X, half.Y), -half),
            (true, false) => (half, new Vector2(-half.X, half.Y)),
            (false, true) => (-half, new Vector2(half.X, -half.Y)),
            _ => (new Vector2(half.X, -half.Y), half),
        };
        ReadOnlySpan<Vector2> outline = [from, back, -from, shift - from, shift - back, shift + from];
        for (var i = 0; i < outline.Length; i++)
            _outline[i] = new Vector3(outline[i], 0);
        Array.Fill(_colors, color);
        _mesh ??= new Mesh { Name = Name, Triangles = _trangleIndice };
        (_mesh.Positions, _mesh.Colors) = (_outline, _colors);
        Get<MeshFilter>()?.SharedMesh = _mesh;
    }

    protected override void HookWake()
    {
        if (Get<MeshRenderer>() is { } renderer)
            (renderer.SortLayer, renderer.SortOrder) = (Ground, Order);
    }

    protected override void HookDestroy() => _mesh.DestroyNow();
}
