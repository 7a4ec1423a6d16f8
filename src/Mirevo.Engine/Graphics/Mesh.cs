namespace Mirevo.Engine;

/// <summary>
/// Triangles, clockwise seen from the front. Set whole arrays: what was set reaches the card when the mesh is next drawn.
/// Parts that are not set cost nothing; colours are then white.
/// </summary>
public sealed partial class Mesh : EngineObject
{
    Vector3[] _positions = [], _normals = [], _outwards = [];
    ByteColor[] _colors = [];
    Vector2[] _uv = [], _uv1 = [];
    float[] _bones = [];
    int[] _triangles = [];
    Matrix4x4[] _bindPoses = [];
    MeshBuffer? _buffer;
    bool _isChanged, _keepsCopy = true;
    Bounds? _bounds;
    BoneHull[]? _hulls;

    public int VertexCount { get; private set; }

    public Vector3[] Positions
    {
        get => Readable(_positions);
        set
        {
            _positions = value;
            VertexCount = value.Length;
            (_bounds, _hulls) = (null, null);
            _isChanged = true;
        }
    }

    public Vector3[] Normals { get => Readable(_normals); set => Set(ref _normals, value); }
    public ByteColor[] Colors { get => Readable(_colors); set => Set(ref _colors, value); }
    public Vector2[] Uv { get => Readable(_uv); set => Set(ref _uv, value); }
    public Vector2[] Uv1 { get => Readable(_uv1); set => Set(ref _uv1, value); }

    /// <summary>Where an outline grows to: like normals, but the same on both sides of an edge. Figures have them.</summary>
    public Vector3[] Outwards
    {
        get => Readable(_outwards);
        set
        {
            Set(ref _outwards, value);
            HasOutwards = value.Length > 0;
        }
    }

    /// <summary>For each vertex the one bone that carries it.</summary>
    public float[] Bones { get => Readable(_bones); set => Set(ref _bones, value); }

    /// <summary>Three vertex numbers for each triangle.</summary>
    public int[] Triangles { get => Readable(_triangles); set => Set(ref _triangles, value); }

    /// <summary>For each bone the way from the mesh into the bone's own space.</summary>
    public Matrix4x4[] BindPoses { get => _bindPoses; set => _bindPoses = value; }

    /// <summary>
    /// How many of the indices in <see cref="Triangles"/>, from the first, throw an outline: eyes and buttons lie flat on something and
    /// come last.
    /// </summary>
    public int OutlinedIndices { get; set; } = int.MaxValue;

    /// <summary>Around all positions.</summary>
    public Bounds Bounds { get => _bounds ??= FindBounds(); set => _bounds = value; }

    /// <summary>
    /// One for each bone, in the bone's own space. They hold the finest form, which can have parts that the others leave out.
    /// </summary>
    internal BoneHull[] Hulls => _hulls ??= Forms is [.., var finest] && finest != this ? finest.Hulls
        : BoneHull.Find(_positions, _bones, _bindPoses);

    /// <summary>False once it was drawn after <see cref="DropCopy"/>.</summary>
    public bool IsReadable => _keepsCopy || _isChanged;

    internal int IndexCount { get; private set; }

    internal bool HasOutwards { get; private set; }

    /// <summary>The same thing with fewer triangles or more; this one where there is none.</summary>
    public Mesh FormFor(Detail detail) => Forms?[(int)detail] ?? this;

    /// <summary>One mesh for each <see cref="Detail"/>.</summary>
    internal Mesh[]? Forms { get; set; }

    public void Clear()
    {
        (Positions, Normals, Colors, Uv, Uv1) = ([], [], [], [], []);
        (Outwards, Bones, Triangles) = ([], [], []);
        BindPoses = [];
    }

    /// <summary>Frees the copy in memory as soon as the card has its own. Reading the mesh throws then.</summary>
    public void DropCopy() => _keepsCopy = false;

    /// <summary>A mesh of its own with the same content.</summary>
    public Mesh Copy()
    {
        var copy = new Mesh { Name = Name, BindPoses = [.. _bindPoses], OutlinedIndices = OutlinedIndices };
        copy.Positions = [.. Positions];
        (copy.Normals, copy.Colors, copy.Uv, copy.Uv1) = ([.. _normals], [.. _colors], [.. _uv], [.. _uv1]);
        (copy.Bones, copy.Outwards, copy.Triangles) = ([.. _bones], [.. _outwards], [.. _triangles]);
        return copy;
    }

    /// <summary>Draws its triangles with the program that is in use.</summary>
    /// <param name="indices">From the first on; all if left out.</param>
    internal void Draw(int indices = int.MaxValue)
    {
        if (IsDestroyed)
            return;
        if (_isChanged || _buffer is { IsStale: true })
            Upload();
        _buffer?.Draw(Math.Min(indices, IndexCount));
    }

    protected override void Free()
    {
        _buffer?.Free();
        _buffer = null;
        if (Forms == null)
            return;
        foreach (var form in Forms)
            if (!ReferenceEquals(form, this))
                form.DestroyNow();
    }

    void Upload()
    {
        if (_buffer is null or { IsStale: true })
            _buffer = new MeshBuffer();
        _buffer.Write(_positions, _normals, _colors, _bones, _uv, _uv1, _outwards, _triangles);
        IndexCount = _triangles.Length;
        _isChanged = false;
        if (_keepsCopy)
            return;
        (_, _) = (Bounds, Hulls);
        (_positions, _normals, _outwards, _colors) = ([], [], [], []);
        (_bones, _uv, _uv1, _triangles) = ([], [], [], []);
    }

    void Set<T>(ref T[] field, T[] value)
    {
        field = value;
        _isChanged = true;
    }

    T[] Readable<T>(T[] part)
        => IsReadable
            ? part : throw new InvalidOperationException($"Mesh '{Name}' keeps no copy in memory: leave out DropCopy to read it.");

    Bounds FindBounds()
    {
        if (_positions.Length == 0)
            return default;
        var (low, high) = (_positions[0], _positions[0]);
        foreach (var position in _positions)
            (low, high) = (Vector3.Min(low, position), Vector3.Max(high, position));
        return Bounds.Between(low, high);
    }
}
