using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>A mesh on the card. Each part of its vertices is a block of its own; programs find them at these fixed places.</summary>
sealed unsafe class MeshBuffer
{
    readonly GL _gl = Gpu.Gl;
    readonly uint _array, _vertices, _indices;

    public MeshBuffer()
    {
        _array = _gl.GenVertexArray();
        _vertices = _gl.GenBuffer();
        _indices = _gl.GenBuffer();
    }

    ~MeshBuffer() => Gpu.FreeSoon(Free);

    public bool IsStale => !Gpu.IsOpen || !ReferenceEquals(_gl, Gpu.Gl);

    /// <summary>What programs read where a mesh lacks a part.</summary>
    public static void SetMissingParts()
    {
        Gpu.Gl.VertexAttrib4((uint)VertexPart.Color, 1f, 1, 1, 1);
        Gpu.Gl.VertexAttrib3((uint)VertexPart.Normal, 0f, 1, 0);
    }

    public void Write(Vector3[] positions, Vector3[] normals, ByteColor[] colors, float[] bones, Vector2[] uv, Vector2[] uv1,
        Vector3[] outwards, int[] triangles)
    {
        _gl.BindVertexArray(_array);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        var bytes = 12 * positions.Length + 12 * normals.Length + 4 * colors.Length + 4 * bones.Length + 8 * uv.Length
            + 8 * uv1.Length + 12 * outwards.Length;
        _gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)bytes, null, BufferUsageARB.StaticDraw);
        nint at = 0;
        Send(VertexPart.Position, positions, 3, ref at);
        Send(VertexPart.Normal, normals, 3, ref at);
        Send(VertexPart.Color, colors, 4, ref at, VertexAttribPointerType.UnsignedByte);
        Send(VertexPart.Bone, bones, 1, ref at);
        Send(VertexPart.Uv, uv, 2, ref at);
        Send(VertexPart.Uv1, uv1, 2, ref at);
        Send(VertexPart.Outwards, outwards, 3, ref at);
        _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indices);
        _gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, triangles, BufferUsageARB.StaticDraw);
    }

    public void Draw(int count)
    {
        if (count == 0)
            return;
        _gl.BindVertexArray(_array);
        _gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, null);
        Gpu.Count(count);
    }

    public void Free()
    {
        GC.SuppressFinalize(this);
        if (IsStale)
            return;
        _gl.DeleteVertexArray(_array);
        _gl.DeleteBuffer(_vertices);
        _gl.DeleteBuffer(_indices);
    }

    void Send<T>(VertexPart part, T[] values, int count, ref nint at, VertexAttribPointerType type = VertexAttribPointerType.Float)
        where T : unmanaged
    {
        if (values.Length == 0)
        {
            _gl.DisableVertexAttribArray((uint)part);
            return;
        }
        _gl.BufferSubData<T>(BufferTargetARB.ArrayBuffer, at, values);
        _gl.EnableVertexAttribArray((uint)part);
        _gl.VertexAttribPointer((uint)part, count, type, type == VertexAttribPointerType.UnsignedByte, (uint)sizeof(T), (void*)at);
        at += values.Length * sizeof(T);
    }
}
