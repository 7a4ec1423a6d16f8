namespace Mirevo.Engine;

/// <summary>What is being drawn for: a camera's place and reach, the size of its picture and the light in it.</summary>
public sealed class DrawView
{
    static int _lastNumber;

    readonly Plane[] _sides = new Plane[6];
    int _number;

    /// <summary>None for what lies over all cameras.</summary>
    public Camera? Camera { get; private set; }

    /// <summary>In pixels of the target.</summary>
    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>World to clip space.</summary>
    public Matrix4x4 Matrix { get; private set; }

    public Vector3 Eye { get; private set; }
    public Vector3 Right { get; private set; }
    public Vector3 Up { get; private set; }
    public Vector3 Forward { get; private set; }

    internal Lighting Lighting { get; private set; } = Lighting.None;

    /// <summary>Shares of the picture's height that a height of 1 takes at a distance of 1.</summary>
    internal float ScreenScale { get; private set; } = 1;

    /// <summary>
    /// Set while a camera draws all solid things as outlines or shadows: renderers use this instead of their own material.
    /// </summary>
    internal Material? Replacement { get; set; }

    /// <summary>False only for what surely lies outside.</summary>
    public bool Sees(in Bounds bounds)
    {
        var (center, half) = (bounds.Center, bounds.Extents);
        foreach (var side in _sides)
            if (Plane.DotCoordinate(side, center) + Vector3.Dot(Vector3.Abs(side.Normal), half) < 0)
                return false;
        return true;
    }

    /// <summary>Share of the distance that an outline is thick: finer on small figures than in portraits.</summary>
    internal float OutlineWidth(in Bounds bounds)
    {
        const float Thin = .00125f, Thick = .0042f, Small = .2f, Large = .6f;
        return float.Lerp(Thin, Thick, Math.Clamp((HeightOf(bounds) - Small) / (Large - Small), 0, 1));
    }

    /// <summary>Small figures need few triangles, large ones show their corners.</summary>
    internal Detail DetailOf(in Bounds bounds)
    {
        const float Middle = 165, High = 420;
        var detail = (HeightOf(bounds) * Height) switch { > High => Detail.High, > Middle => Detail.Middle, _ => Detail.Light };
        if (Quality.IsFinest && detail < Detail.High)
            detail++;
        return Gpu.IsSoftware ? Relief.Lighten(detail) : (Detail)Math.Max((int)detail, (int)Quality.Detail);
    }

    public float DistanceTo(Vector3 point) => Vector3.Dot(point - Eye, Forward);

    /// <summary>
    /// Makes a material's program ready: its values, the view's, and the draw state. What else the program needs, its user sets.
    /// </summary>
    /// <param name="asFigure">With the light of figures; <see cref="FigureLight"/> tells the program about it.</param>
    internal GpuProgram Use(Material material, PropertyBlock? block = null, bool asFigure = false, bool mirrored = false)
    {
        Gpu.Set(mirrored ? material.Shader.State.Mirrored : material.Shader.State);
        var program = (asFigure ? material.Shader.FigureSource(Lighting.SunMap != null) : material.Shader.Source).Program;
        program.Use();
        if (program.ViewNumber != _number)
        {
            program.ViewNumber = _number;
            program.Set("viewProj", Matrix);
            program.Set("eye", Eye);
            Lighting.Tell(program);
        }
        program.Apply(block?.Values, material.Values, material.Shader.Values);
        return program;
    }

    internal void Begin(Camera? camera, int width, int height, in Matrix4x4 matrix, Lighting lighting)
    {
        _number = ++_lastNumber;
        (Camera, Width, Height, Matrix, Lighting) = (camera, width, height, matrix, lighting);
        if (camera is not null)
            (Eye, Right, Up, Forward) = (camera.Node.Position, camera.Node.Right, camera.Node.Up, camera.Node.Forward);
        else
            (Eye, Right, Up, Forward) = (Vector3.Zero, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);
        ScreenScale = camera == null ? 1 : ScaleFor(camera.ViewAngle);
        FindSides(matrix);
    }

    /// <summary>For an eye that is no camera's and looks straight ahead.</summary>
    internal void Begin(Vector3 eye, float viewAngle, int width, int height, in Matrix4x4 matrix, Lighting lighting)
    {
        Begin(null, width, height, matrix, lighting);
        (Eye, ScreenScale) = (eye, ScaleFor(viewAngle));
    }

    /// <summary>Share of the picture's height.</summary>
    float HeightOf(in Bounds bounds) => bounds.Size.Y / MathF.Max(.01f, DistanceTo(bounds.Center)) * ScreenScale;

    static float ScaleFor(float viewAngle) => .5f / MathF.Tan(float.DegreesToRadians(viewAngle) / 2);

    void FindSides(in Matrix4x4 m)
    {
        var (x, y) = (new Vector4(m.M11, m.M21, m.M31, m.M41), new Vector4(m.M12, m.M22, m.M32, m.M42));
        var (z, w) = (new Vector4(m.M13, m.M23, m.M33, m.M43), new Vector4(m.M14, m.M24, m.M34, m.M44));
        ReadOnlySpan<Vector4> planes = [w + x, w - x, w + y, w - y, w + z, w - z];
        for (var i = 0; i < planes.Length; i++)
            _sides[i] = Plane.Normalize(new Plane(planes[i]));
    }
}
