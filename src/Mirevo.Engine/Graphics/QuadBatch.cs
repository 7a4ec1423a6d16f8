using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>
/// Four-cornered pieces in the world that are other ones in every frame: particles, ribbons, discs. One draw call for all.
/// </summary>
sealed unsafe class QuadBatch
{
    QuadVertex[] _vertices = new QuadVertex[4 * 256];
    GL? _gl;
    uint _array, _buffer, _indices;
    int _indexedQuads;

    public int Count { get; private set; }

    public void Clear() => Count = 0;

    /// <summary>Room for the corners of the next quad, in turn around it. Valid until the next call.</summary>
    public Span<QuadVertex> Add()
    {
        if (4 * Count == _vertices.Length)
            Array.Resize(ref _vertices, 2 * _vertices.Length);
        return _vertices.AsSpan(4 * Count++, 4);
    }

    public void Draw(DrawView view, Material material, PropertyBlock? block = null)
    {
        if (Count == 0)
            return;
        if (!ReferenceEquals(_gl, Gpu.Gl))
            Create();
        view.Use(material, block);
        _gl!.BindVertexArray(_array);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
        _gl.BufferData<QuadVertex>(BufferTargetARB.ArrayBuffer, _vertices.AsSpan(0, 4 * Count), BufferUsageARB.StreamDraw);
        if (Count > _indexedQuads)
            IndexAll();
        _gl.DrawElements(PrimitiveType.Triangles, (uint)(6 * Count), DrawElementsType.UnsignedInt, null);
        Gpu.Count(6 * Count);
    }

    void Create()
    {
        _gl = Gpu.Gl;
        (_array, _buffer, _indices, _indexedQuads) = (_gl.GenVertexArray(), _gl.GenBuffer(), _gl.GenBuffer(), 0);
        _gl.BindVertexArray(_array);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
        var size = (uint)sizeof(QuadVertex);
        _gl.EnableVertexAttribArray((uint)VertexPart.Position);
        _gl.VertexAttribPointer((uint)VertexPart.Position, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        _gl.EnableVertexAttribArray((uint)VertexPart.Uv);
        _gl.VertexAttribPointer((uint)VertexPart.Uv, 2, VertexAttribPointerType.Float, false, size, (void*)12);
        _gl.EnableVertexAttribArray((uint)VertexPart.Color);
        _gl.VertexAttribPointer((uint)VertexPart.Color, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)20);
        _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indices);
    }

    void IndexAll()
    {
        _indexedQuads = _vertices.Length / 4;
        var all = new uint[6 * _indexedQuads];
        for (uint at = 0, corner = 0; at < all.Length; corner += 4)
        {
            all[at++] = corner;
            all[at++] = corner + 1;
            all[at++] = corner + 2;
            all[at++] = corner;
            all[at++] = corner + 2;
            all[at++] = corner + 3;
        }
        _gl!.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, all, BufferUsageARB.StaticDraw);
    }
}
