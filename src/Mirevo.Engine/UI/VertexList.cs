using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>A control's mesh while it is being made: vertices, and three indices for each triangle.</summary>
public sealed class VertexList
{
    readonly List<UiVertex> vertices = [];
    readonly List<int> indices = [];

    public int Count => vertices.Count;

    public ref UiVertex this[int index] => ref CollectionsMarshal.AsSpan(vertices)[index];

    /// <summary>Valid until something is added.</summary>
    public Span<UiVertex> Vertices => CollectionsMarshal.AsSpan(vertices);

    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(indices);

    /// <summary>Where vertices given without more find their picture: that of the control's sprite.</summary>
    internal Ink Ink { get; set; }

    public void Clear()
    {
        vertices.Clear();
        indices.Clear();
    }

    public void Add(Vector3 position, ByteColor color, Vector2 uv) => vertices.Add(new UiVertex(position, color, uv) { Ink = Ink });

    /// <summary>For copies of vertices of this list.</summary>
    public void Add(in UiVertex vertex) => vertices.Add(vertex);

    public void AddTriangle(int a, int b, int c)
    {
        indices.Add(a);
        indices.Add(b);
        indices.Add(c);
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
        var first = vertices.Count - 4;
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 3, first);
    }

    /// <summary>Three vertices for each triangle, shared ones repeated: 0 1 2, 2 3 0 for each quad.</summary>
    public void ToTriangles(List<UiVertex> triangles)
    {
        triangles.Clear();
        triangles.EnsureCapacity(indices.Count);
        foreach (var index in indices)
            triangles.Add(vertices[index]);
    }

    /// <summary>Replaces the mesh by plain triangles.</summary>
    public void SetTriangles(List<UiVertex> triangles)
    {
        Clear();
        vertices.AddRange(triangles);
        for (var i = 0; i < triangles.Count; i++)
            indices.Add(i);
    }
}
