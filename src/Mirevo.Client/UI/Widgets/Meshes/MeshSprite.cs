namespace Mirevo.Client.UI;

/// <summary>
/// Base of scene sprites that create their own mesh, for bars and panels of figures. After changes, the mesh is rebuilt once before
/// the next frame is drawn.
/// </summary>
public abstract class MeshSprite : Component
{
    protected const string DefaultShader = "Sprites/Default";

    /// <summary>Nothing happens without a sprite.</summary>
    [Optional] public Sprite? Sprite;

    /// <summary>Pixels per unit of the scene.</summary>
    public float PixPerUnit = 100;

    /// <summary>In pixels.</summary>
    public Vector2 Size = new(100);

    public Color Color = Color.White;

    /// <summary>Set this if the mesh changes often.</summary>
    public bool Dynamic;

    [NotAuthored] public bool WantRebuild;

    readonly List<Vector3> _places = [];
    readonly List<Vector2> _uvs = [];
    readonly List<int> _triangles = [];
    Vector3[] _placeData = [];
    Vector2[] _uvData = [];
    int[] _triangleData = [];
    ByteColor[] _colorData = [];
    Mesh? _mesh;
    MeshFilter? _mf;
    MeshRenderer? _mr;

    /// <summary>In units of the scene.</summary>
    protected Vector2 Extent => Size / PixPerUnit;

    protected int VertexCount => _places.Count;

    /// <summary>Centre of the whole picture.</summary>
    protected virtual Vector3 Middle => Vector3.Zero;

    protected abstract Shader? DrawnWith { get; }

    public void SetColor(Color color) => Set(ref Color, color);

    public void Rebuild()
    {
        WantRebuild = false;
        if (SpriteTextures.Of(Sprite) is not { } texture)
            return;
        if (_mr != null && (_mr.SharedMaterial is not { IsDestroyed: false } material || !ReferenceEquals(material.Texture, texture) || !ReferenceEquals(material.Shader, DrawnWith)))
            _mr.SharedMaterial = SharedSpriteMaterial.GetMaterial(texture, $"{Color.ToUint32():X8}", DrawnWith);
        _places.Clear();
        _uvs.Clear();
        _triangles.Clear();
        Build();
        Upload();
    }

    protected abstract void Build();

    /// <param name="place">Relative to the centre, in units of the scene.</param>
    /// <param name="uv">Position in the sprite, 0 to 1 from the bottom left.</param>
    protected void AddVertex(Vector2 place, Vector2 uv)
    {
        _places.Add(new Vector3(place, 0) + Middle);
        _uvs.Add(uv);
    }

    protected void AddTriangle(int a, int b, int c)
    {
        _triangles.Add(a);
        _triangles.Add(b);
        _triangles.Add(c);
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        WantRebuild = true;
    }

    protected override void HookWake()
    {
        (_mf, _mr) = (Get<MeshFilter>(), Get<MeshRenderer>());
        Rebuild();
    }

    protected override void HookBeforeDraw()
    {
        if (WantRebuild)
            Rebuild();
    }

    protected override void HookDestroy()
    {
        Utility.SafeDestroy(_mesh);
        _mesh = null;
    }

    void Upload()
    {
        _mesh ??= new Mesh();
        Take(_places, ref _placeData);
        Take(_uvs, ref _uvData);
        Take(_triangles, ref _triangleData);
        if (_colorData.Length != _places.Count)
            _colorData = new ByteColor[_places.Count];
        Array.Fill(_colorData, Color);
        (_mesh.Positions, _mesh.Uv, _mesh.Triangles, _mesh.Colors) = (_placeData, _uvData, _triangleData, _colorData);
        if (!Dynamic)
            _mesh.DropCopy();
        if (_mf != null)
            _mf.SharedMesh = _mesh;
    }

    /// <summary>Reuses the array if the size is the same, as for bars that change every frame.</summary>
    static void Take<T>(List<T> from, ref T[] into)
    {
        if (into.Length != from.Count)
            into = new T[from.Count];
        from.CopyTo(into);
    }
}
