using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>The vertices of a canvas on the card.</summary>
sealed unsafe class CanvasBuffer
{
    readonly GL gl = Gpu.Gl;
    readonly uint array, vertices, indices;
    int indexedQuads;

    public CanvasBuffer()
    {
        array = gl.GenVertexArray();
        vertices = gl.GenBuffer();
        indices = gl.GenBuffer();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        Describe(0, 2, VertexAttribPointerType.Float, 0);
        Describe(1, 2, VertexAttribPointerType.Float, 8);
        Describe(2, 4, VertexAttribPointerType.UnsignedByte, 16, zeroToOne: true);
        Describe(3, 4, VertexAttribPointerType.UnsignedByte, 20);
        Describe(4, 4, VertexAttribPointerType.Short, 24);
        if (Unsafe.SizeOf<CanvasVertex>() != 32)
            throw new InvalidOperationException("The vertices of canvases have another layout than their program reads.");
    }

    /// <summary>Belongs to a window that is closed.</summary>
    public bool IsStale => !Gpu.IsOpen || !ReferenceEquals(gl, Gpu.Gl);

    public void Write(ReadOnlySpan<CanvasVertex> values)
    {
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BufferData(BufferTargetARB.ArrayBuffer, values, BufferUsageARB.StreamDraw); // a new block: the old one may still be drawn
        if (values.Length / 4 > indexedQuads)
            Index(values.Length / 4);
    }

    public void Draw(int firstVertex, int vertexCount)
    {
        gl.BindVertexArray(array);
        var count = vertexCount / 4 * 6;
        gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, (void*)(firstVertex / 4 * 6 * sizeof(uint)));
        Gpu.Count(count);
    }

    public void Free()
    {
        if (IsStale)
            return;
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(vertices);
        gl.DeleteBuffer(indices);
    }

    void Describe(uint location, int count, VertexAttribPointerType type, int offset, bool zeroToOne = false)
    {
        gl.EnableVertexAttribArray(location);
        gl.VertexAttribPointer(location, count, type, zeroToOne, 32, (void*)offset);
    }

    void Index(int quads)
    {
        indexedQuads = (int)BitOperations.RoundUpToPowerOf2((uint)quads);
        var values = new uint[6 * indexedQuads];
        for (uint quad = 0, at = 0, corner = 0; quad < indexedQuads; quad++, corner += 4)
        {
            (values[at++], values[at++], values[at++]) = (corner, corner + 1, corner + 2);
            (values[at++], values[at++], values[at++]) = (corner + 2, corner + 3, corner);
        }
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, values, BufferUsageARB.StaticDraw);
    }
}
