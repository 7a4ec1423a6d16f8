using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>
/// Four-cornered pieces in the world that are other ones in every frame: particles, ribbons, discs. One draw call for all.
/// </summary>
sealed unsafe class QuadBatch
{
    QuadVertex[] vertices = new QuadVertex[4 * 256];
    GL? gl;
    uint array, buffer, indices;
    int indexedQuads;

    public int Count { get; private set; }

    public void Clear() => Count = 0;

    /// <summary>Room for the corners of the next quad, in turn around it. Valid until the next call.</summary>
    public Span<QuadVertex> Add()
    {
        if (4 * Count == vertices.Length)
            Array.Resize(ref vertices, 2 * vertices.Length);
        return vertices.AsSpan(4 * Count++, 4);
    }

    public void Draw(DrawView view, Material material, PropertyBlock? block = null)
    {
        if (Count == 0)
            return;
        if (!ReferenceEquals(gl, Gpu.Gl))
            Create();
        view.Use(material, block);
        gl!.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferData<QuadVertex>(BufferTargetARB.ArrayBuffer, vertices.AsSpan(0, 4 * Count), BufferUsageARB.StreamDraw);
        if (Count > indexedQuads)
            IndexAll();
        gl.DrawElements(PrimitiveType.Triangles, (uint)(6 * Count), DrawElementsType.UnsignedInt, null);
        Gpu.Count(6 * Count);
    }

    void Create()
    {
        gl = Gpu.Gl;
        (array, buffer, indices, indexedQuads) = (gl.GenVertexArray(), gl.GenBuffer(), gl.GenBuffer(), 0);
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        var size = (uint)sizeof(QuadVertex);
        gl.EnableVertexAttribArray((uint)VertexPart.Position);
        gl.VertexAttribPointer((uint)VertexPart.Position, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.EnableVertexAttribArray((uint)VertexPart.Uv);
        gl.VertexAttribPointer((uint)VertexPart.Uv, 2, VertexAttribPointerType.Float, false, size, (void*)12);
        gl.EnableVertexAttribArray((uint)VertexPart.Color);
        gl.VertexAttribPointer((uint)VertexPart.Color, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)20);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
    }

    void IndexAll()
    {
        indexedQuads = vertices.Length / 4;
        var all = new uint[6 * indexedQuads];
        for (uint at = 0, corner = 0; at < all.Length; corner += 4)
        {
            all[at++] = corner;
            all[at++] = corner + 1;
            all[at++] = corner + 2;
            all[at++] = corner;
            all[at++] = corner + 2;
            all[at++] = corner + 3;
        }
        gl!.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, all, BufferUsageARB.StaticDraw);
    }
}
