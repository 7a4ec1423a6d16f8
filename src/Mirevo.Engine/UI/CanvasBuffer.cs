/*
 * Holds the quads of a canvas in an OpenGL vertex array with one vertex buffer and one index
 * buffer. Write replaces all vertices and lets Index enlarge the index buffer when needed, so it
 * has to come before Draw, which can then draw a range of whole quads. Calls go to the GL that was
 * current at construction.
 */
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>The vertices of a canvas on the card.</summary>
sealed unsafe class CanvasBuffer
{
    readonly GL _gl = Gpu.Gl;
    readonly uint _array, _vertices, _indices;
    /// <summary>
    /// Quads the index buffer has room for; it only grows, since indices depend on the number of
    /// quads alone.
    /// </summary>
    int _indexedQuads;

    public CanvasBuffer()
    {
        _array = _gl.GenVertexArray();
        _vertices = _gl.GenBuffer();
        _indices = _gl.GenBuffer();
        _gl.BindVertexArray(_array);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indices);
        // The fields fill 32 bytes without gaps: floats at 0 and 8, bytes at 16 and 20, shorts
        // from 24 to 32.
        Describe(0, 2, VertexAttribPointerType.Float, 0);
        Describe(1, 2, VertexAttribPointerType.Float, 8);
        Describe(2, 4, VertexAttribPointerType.UnsignedByte, 16, zeroToOne: true);
        Describe(3, 4, VertexAttribPointerType.UnsignedByte, 20);
        Describe(4, 4, VertexAttribPointerType.Short, 24);
        if (Unsafe.SizeOf<CanvasVertex>() != 32)
            throw new InvalidOperationException("The vertices of canvases have another layout than their program reads.");
    }

    /// <summary>Belongs to a window that is closed.</summary>
    public bool IsStale => !Gpu.IsOpen || !ReferenceEquals(_gl, Gpu.Gl);

    public void Write(ReadOnlySpan<CanvasVertex> values)
    {
        _gl.BindVertexArray(_array);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        _gl.BufferData(BufferTargetARB.ArrayBuffer, values, BufferUsageARB.StreamDraw); // a new block: the old one may still be drawn
        if (values.Length / 4 > _indexedQuads)
            Index(values.Length / 4);
    }

    public void Draw(int firstVertex, int vertexCount)
    {
        _gl.BindVertexArray(_array);
        var count = vertexCount / 4 * 6;
        // Six indices stand for four vertices: firstVertex 8 and vertexCount 12 draw 18 indices
        // from byte 48. Both must be multiples of 4.
        _gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, (void*)(firstVertex / 4 * 6 * sizeof(uint)));
        Gpu.Count(count);
    }

    public void Free()
    {
        if (IsStale)
            return;
        _gl.DeleteVertexArray(_array);
        _gl.DeleteBuffer(_vertices);
        _gl.DeleteBuffer(_indices);
    }

    void Describe(uint location, int count, VertexAttribPointerType type, int offset, bool zeroToOne = false)
    {
        _gl.EnableVertexAttribArray(location);
        _gl.VertexAttribPointer(location, count, type, zeroToOne, 32, (void*)offset);
    }

    void Index(int quads)
    {
        // Rounding up, 5 quads to 8 for example, saves a rebuild for each small growth.
        _indexedQuads = (int)BitOperations.RoundUpToPowerOf2((uint)quads);
        var values = new uint[6 * _indexedQuads];
        for (uint quad = 0, at = 0, corner = 0; quad < _indexedQuads; quad++, corner += 4)
        {
            (values[at++], values[at++], values[at++]) = (corner, corner + 1, corner + 2);
            (values[at++], values[at++], values[at++]) = (corner + 2, corner + 3, corner);
        }
        // Reaches _indices because the vertex array that Write has bound remembers its element
        // buffer.
        _gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, values, BufferUsageARB.StaticDraw);
    }
}
