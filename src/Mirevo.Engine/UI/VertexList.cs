using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>A control's mesh while it is being made: vertices, and three indices for each triangle.</summary>
public sealed class VertexList
{
    readonly List<UiVertex> _vertices = [];
    readonly List<int> _indices = [];

    public int Count => _vertices.Count;

    public ref UiVertex this[int index] => ref CollectionsMarshal.AsSpan(_vertices)[index];

    /// <summary>Valid until something is added.</summary>
    public Span<UiVertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(_indices);

    /// <summary>Where vertices given without more find their picture: that of the control's sprite.</summary>
    internal Ink Ink { get; set; }

    public void Clear()
    {
        _vertices.Clear();
        _indices.Clear();
    }

    public void Add(Vector3 position, ByteColor color, Vector2 uv) => _vertices.Add(new UiVertex(position, color, uv) { Ink = Ink });

    /// <summary>For copies of vertices of this list.</summary>
    public void Add(in UiVertex vertex) => _vertices.Add(vertex);

    public void AddTriangle(int a, int b, int c)
    {
        _indices.Add(a);
        _indices.Add(b);
        _indices.Add(c);
    }

    /// <summary>An upright rectangle, its corners from the lower left one clockwise.</summary>
    public void AddQuad(Vector2 min, Vector2 max, ByteColor color, Vector2 uvMin, Vector2 uvMax)
    {
        Add(new Vector3(min, 0), color, uvMin);
        Add(new Vector3(min.X, max.Y, 0), color, new Vector2(uvMin.X, uvMax.Y));
        Add(new Vector3(max, 0), color, uvMax);
        Add(new Vector3(max.X, min.Y, 0), color, new Vector2(uvMax.X, uvMin.Y));
        CloseQuad();
    }

    /// <summary>Four corners in turn.</summary>
    public void AddQuad(ReadOnlySpan<Vector3> corners, ReadOnlySpan<Vector2> uvs, ByteColor color)
    {
        for (var i = 0; i < 4; i++)
            Add(corners[i], color, uvs[i]);
        CloseQuad();
    }

    /// <summary>Makes the last four vertices a quad.</summary>
    public void CloseQuad()
    {
        var first = _vertices.Count - 4;
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 3, first);
    }

    /// <summary>Three vertices for each triangle, shared ones repeated: 0 1 2, 2 3 0 for each quad.</summary>
    public void ToTriangles(List<UiVertex> triangles)
    {
        triangles.Clear();
        triangles.EnsureCapacity(_indices.Count);
        foreach (var index in _indices)
            triangles.Add(_vertices[index]);
    }

    /// <summary>Replaces the mesh by plain triangles.</summary>
    public void SetTriangles(List<UiVertex> triangles)
    {
        Clear();
        _vertices.AddRange(triangles);
        for (var i = 0; i < triangles.Count; i++)
            _indices.Add(i);
    }
}
