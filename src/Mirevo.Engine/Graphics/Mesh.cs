namespace Mirevo.Engine;

/// <summary>
/// Triangles, clockwise seen from the front. Set whole arrays: what was set reaches the card when the mesh is next drawn.
/// Parts that are not set cost nothing; colours are then white.
/// </summary>
public sealed partial class Mesh : EngineObject
{
    Vector3[] positions = [], normals = [], outwards = [];
    ByteColor[] colors = [];
    Vector2[] uv = [], uv1 = [];
    float[] bones = [];
    int[] triangles = [];
    Matrix4x4[] bindPoses = [];
    MeshBuffer? buffer;
    bool isChanged, keepsCopy = true;
    Bounds? bounds;
    BoneHull[]? hulls;

    public int VertexCount { get; private set; }

    public Vector3[] Positions
    {
        get => Readable(positions);
        set
        {
            positions = value;
            VertexCount = value.Length;
            (bounds, hulls) = (null, null);
            isChanged = true;
        }
    }

    public Vector3[] Normals { get => Readable(normals); set => Set(ref normals, value); }
    public ByteColor[] Colors { get => Readable(colors); set => Set(ref colors, value); }
    public Vector2[] Uv { get => Readable(uv); set => Set(ref uv, value); }
    public Vector2[] Uv1 { get => Readable(uv1); set => Set(ref uv1, value); }

    /// <summary>Where an outline grows to: like normals, but the same on both sides of an edge. Figures have them.</summary>
    public Vector3[] Outwards
    {
        get => Readable(outwards);
        set
        {
            Set(ref outwards, value);
            HasOutwards = value.Length > 0;
        }
    }

    /// <summary>For each vertex the one bone that carries it.</summary>
    public float[] Bones { get => Readable(bones); set => Set(ref bones, value); }

    /// <summary>Three vertex numbers for each triangle.</summary>
    public int[] Triangles { get => Readable(triangles); set => Set(ref triangles, value); }

    /// <summary>For each bone the way from the mesh into the bone's own space.</summary>
    public Matrix4x4[] BindPoses { get => bindPoses; set => bindPoses = value; }

    /// <summary>
    /// How many of the indices in <see cref="Triangles"/>, from the first, throw an outline: eyes and buttons lie flat on something and
    /// come last.
    /// </summary>
    public int OutlinedIndices { get; set; } = int.MaxValue;

    /// <summary>Around all positions.</summary>
    public Bounds Bounds { get => bounds ??= FindBounds(); set => bounds = value; }

    /// <summary>
    /// One for each bone, in the bone's own space. They hold the finest form, which can have parts that the others leave out.
    /// </summary>
    internal BoneHull[] Hulls => hulls ??= Forms is [.., var finest] && finest != this ? finest.Hulls
        : BoneHull.Find(positions, bones, bindPoses);

    /// <summary>False once it was drawn after <see cref="DropCopy"/>.</summary>
    public bool IsReadable => keepsCopy || isChanged;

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
    public void DropCopy() => keepsCopy = false;

    /// <summary>A mesh of its own with the same content.</summary>
    public Mesh Copy()
    {
        var copy = new Mesh { Name = Name, BindPoses = [.. bindPoses], OutlinedIndices = OutlinedIndices };
        copy.Positions = [.. Positions];
        (copy.Normals, copy.Colors, copy.Uv, copy.Uv1) = ([.. normals], [.. colors], [.. uv], [.. uv1]);
        (copy.Bones, copy.Outwards, copy.Triangles) = ([.. bones], [.. outwards], [.. triangles]);
        return copy;
    }

    /// <summary>Draws its triangles with the program that is in use.</summary>
    /// <param name="indices">From the first on; all if left out.</param>
    internal void Draw(int indices = int.MaxValue)
    {
        if (IsDestroyed)
            return;
        if (isChanged || buffer is { IsStale: true })
            Upload();
        buffer?.Draw(Math.Min(indices, IndexCount));
    }

    protected override void Free()
    {
        buffer?.Free();
        buffer = null;
        if (Forms == null)
            return;
        foreach (var form in Forms)
            if (!ReferenceEquals(form, this))
                form.DestroyNow();
    }

    void Upload()
    {
        if (buffer is null or { IsStale: true })
            buffer = new MeshBuffer();
        buffer.Write(positions, normals, colors, bones, uv, uv1, outwards, triangles);
        IndexCount = triangles.Length;
        isChanged = false;
        if (keepsCopy)
            return;
        (_, _) = (Bounds, Hulls);
        (positions, normals, outwards, colors) = ([], [], [], []);
        (bones, uv, uv1, triangles) = ([], [], [], []);
    }

    void Set<T>(ref T[] field, T[] value)
    {
        field = value;
        isChanged = true;
    }

    T[] Readable<T>(T[] part)
        => IsReadable
            ? part : throw new InvalidOperationException($"Mesh '{Name}' keeps no copy in memory: leave out DropCopy to read it.");

    Bounds FindBounds()
    {
        if (positions.Length == 0)
            return default;
        var (low, high) = (positions[0], positions[0]);
        foreach (var position in positions)
            (low, high) = (Vector3.Min(low, position), Vector3.Max(high, position));
        return Bounds.Between(low, high);
    }
}
