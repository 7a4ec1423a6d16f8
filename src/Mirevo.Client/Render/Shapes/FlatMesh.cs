namespace Mirevo.Client.Render;

/// <summary>
/// Base of flat things in the scene that create their own mesh, for the renderer of their node. After changes it is built once before
/// the next frame is drawn.
/// </summary>
public abstract class FlatMesh : Component
{
    /// <summary>Lines of a grid whose outer rows and columns aren't stretched.</summary>
    protected const int Lines = 4;

    /// <summary>To be set after changes that the shape doesn't notice itself.</summary>
    [NotAuthored] public bool WantRebuild;

    readonly List<Vector3> _places = [];
    readonly List<Vector2> _uvs = [];
    readonly List<ByteColor> _colors = [];
    readonly List<int> _triangles = [];
    Vector3[] _placeData = [];
    Vector2[] _uvData = [];
    ByteColor[] _colorData = [];
    int[] _triangleData = [];
    Mesh? _mesh;

    protected int VertexCount => _places.Count;

    /// <summary>Asked before each frame.</summary>
    protected virtual bool IsStale => WantRebuild;

    /// <summary>For those that change often, and those that others read.</summary>
    protected virtual bool KeepsCopy => true;

    public virtual void Rebuild()
    {
        WantRebuild = false;
        _places.Clear();
        _uvs.Clear();
        _colors.Clear();
        _triangles.Clear();
        Build();
        Upload();
    }

    protected abstract void Build();

    protected void AddVertex(Vector3 place, Vector2 uv, ByteColor color)
    {
        _places.Add(place);
        _uvs.Add(uv);
        _colors.Add(color);
    }

    protected void AddTriangle(int a, int b, int c)
    {
        _triangles.Add(a);
        _triangles.Add(b);
        _triangles.Add(c);
    }

    /// <summary>For vertices in turn around a shape without dents, or around its middle if that is the first one.</summary>
    protected void AddFan()
    {
        for (var i = 1; i < VertexCount - 1; i++)
            AddTriangle(0, i + 1, i);
    }

    /// <param name="x">Places of the lines, from left to right. The others are those from below, and where the texture has them.</param>
    protected void AddSlices(ReadOnlySpan<float> x, ReadOnlySpan<float> y, ReadOnlySpan<float> u, ReadOnlySpan<float> v, Vector3 middle,
        ByteColor color, bool hasCenter = true)
    {
        for (var row = 0; row < Lines; row++)
            for (var column = 0; column < Lines; column++)
                AddVertex(middle + new Vector3(x[column], y[row], 0), new Vector2(u[column], v[row]), color);
        for (var row = 0; row < Lines - 1; row++)
            for (var column = 0; column < Lines - 1; column++)
            {
                if (!hasCenter && (row, column) == (1, 1))
                    continue;
                var corner = Lines * row + column;
                AddTriangle(corner, corner + Lines, corner + 1);
                AddTriangle(corner + 1, corner + Lines, corner + Lines + 1);
            }
    }

    protected override void HookWake() => Rebuild();

    protected override void HookBeforeDraw()
    {
        if (IsStale)
            Rebuild();
    }

    protected override void HookDestroy() => _mesh.DestroyNow();

    void Upload()
    {
        _mesh ??= new Mesh { Name = Name };
        Take(_places, ref _placeData);
        Take(_uvs, ref _uvData);
        Take(_colors, ref _colorData);
        Take(_triangles, ref _triangleData);
        (_mesh.Positions, _mesh.Uv, _mesh.Colors, _mesh.Triangles) = (_placeData, _uvData, _colorData, _triangleData);
        if (!KeepsCopy)
            _mesh.DropCopy();
        Get<MeshFilter>()?.SharedMesh = _mesh;
    }

    /// <summary>Reuses the array if the size is the same, as for bars that change every frame.</summary>
    static void Take<T>(List<T> from, ref T[] into)
    {
        if (into.Length != from.Count)
            into = new T[from.Count];
        from.CopyTo(into);
    }
}
