namespace Mirevo.Engine;

/// <summary>The finished mesh of one control in its own space: four vertices for each quad, kept until the control changes.</summary>
sealed class ControlMesh
{
    CanvasVertex[] _vertices = [];
    ByteColor _color;
    bool _isOneColor;

    public int Count { get; private set; }

    public ReadOnlySpan<CanvasVertex> Vertices => _vertices.AsSpan(0, Count);

    /// <summary>
    /// Turns triangles into quads again: the common ones come in pairs, a single one gets its last corner twice. What can't be seen is left
    /// out.
    /// </summary>
    /// <param name="controlColor">The colour that most vertices have.</param>
    public void Take(VertexList mesh, ByteColor controlColor, bool isModified)
    {
        (_color, _isOneColor, Count) = (controlColor, !isModified, 0);
        var source = mesh.Vertices;
        var indices = mesh.Indices;
        if (_vertices.Length < indices.Length / 3 * 4)
            Reserve(source, indices);
        for (var i = 0; i + 2 < indices.Length;)
        {
            ref var a = ref source[indices[i]];
            ref var b = ref source[indices[i + 1]];
            ref var c = ref source[indices[i + 2]];
            var isPair = i + 5 < indices.Length && IsSame(c, source[indices[i + 3]]) && IsSame(a, source[indices[i + 5]]);
            ref var d = ref isPair ? ref source[indices[i + 4]] : ref c;
            i += isPair ? 6 : 3;
            if (a.Position == c.Position || b.Position == c.Position && a.Position == d.Position)
                continue;
            if ((a.Color.A | b.Color.A | c.Color.A | d.Color.A) == 0)
            {
                _isOneColor = false;
                continue;
            }
            Add(a);
            Add(b);
            Add(c);
            Add(d);
        }
    }

    /// <summary>A new colour without a new mesh. False when the mesh has colours of its own, as rich text has.</summary>
    public bool TryRecolor(ByteColor newColor)
    {
        if (!_isOneColor || newColor.A == 0)
            return false;
        _color = newColor;
        foreach (ref var vertex in _vertices.AsSpan(0, Count))
            vertex.Color = newColor;
        return true;
    }

    /// <summary>Around everything drawn.</summary>
    public Rect Bounds
    {
        get
        {
            if (Count == 0)
                return default;
            var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (ref readonly var vertex in Vertices)
                (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
            return Rect.Between(min, max);
        }
    }

    /// <summary>Replaces both lists by places and colours of all vertices, four for each quad that is not empty.</summary>
    public void Read(List<Vector3> positions, List<Color> colors)
    {
        positions.Clear();
        colors.Clear();
        foreach (ref readonly var vertex in Vertices)
        {
            positions.Add(new Vector3(vertex.Position, 0));
            colors.Add(vertex.Color);
        }
    }

    /// <summary>Puts back what <see cref="Read"/> gave, changed.</summary>
    public void Write(List<Vector3> positions, List<Color> colors)
    {
        if (positions.Count != Count || colors.Count != Count)
            throw new ArgumentException($"The mesh has {Count} vertices, not {positions.Count} and {colors.Count}.");
        _isOneColor = false;
        for (var i = 0; i < Count; i++)
            (_vertices[i].Position, _vertices[i].Color) = (positions[i].AsVector2(), colors[i]);
    }

    void Reserve(ReadOnlySpan<UiVertex> source, ReadOnlySpan<int> indices)
    {
        var quads = 0;
        for (var i = 0; i + 2 < indices.Length; quads++)
            i += i + 5 < indices.Length && IsSame(source[indices[i + 2]], source[indices[i + 3]])
                && IsSame(source[indices[i]], source[indices[i + 5]]) ? 6 : 3;
        if (_vertices.Length < 4 * quads)
            _vertices = new CanvasVertex[4 * quads];
    }

    void Add(in UiVertex vertex)
    {
        ref var added = ref _vertices[Count++];
        added.Position = new Vector2(vertex.Position.X, vertex.Position.Y);
        (added.Uv, added.Ink) = vertex.Ink.Channel == Ink.Plain ? (SpritePages.WhiteUv, SpritePages.WhiteInk) : (vertex.Uv0, vertex.Ink);
        added.Color = vertex.Color;
        _isOneColor &= vertex.Color == _color;
    }

    static bool IsSame(in UiVertex a, in UiVertex b) => a.Position == b.Position && a.Uv0 == b.Uv0 && a.Color == b.Color;
}
