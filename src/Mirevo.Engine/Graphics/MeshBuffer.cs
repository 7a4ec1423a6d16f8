using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>A mesh on the card. Each part of its vertices is a block of its own; programs find them at these fixed places.</summary>
sealed unsafe class MeshBuffer
{
    readonly GL gl = Gpu.Gl;
    readonly uint array, vertices, indices;

    public MeshBuffer()
    {
        array = gl.GenVertexArray();
        vertices = gl.GenBuffer();
        indices = gl.GenBuffer();
    }

    ~MeshBuffer() => Gpu.FreeSoon(Free);

    public bool IsStale => !Gpu.IsOpen || !ReferenceEquals(gl, Gpu.Gl);

    /// <summary>What programs read where a mesh lacks a part.</summary>
    public static void SetMissingParts()
    {
        Gpu.Gl.VertexAttrib4((uint)VertexPart.Color, 1f, 1, 1, 1);
        Gpu.Gl.VertexAttrib3((uint)VertexPart.Normal, 0f, 1, 0);
    }

    public void Write(Vector3[] positions, Vector3[] normals, ByteColor[] colors, float[] bones, Vector2[] uv, Vector2[] uv1,
        Vector3[] outwards, int[] triangles)
    {
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        var bytes = 12 * positions.Length + 12 * normals.Length + 4 * colors.Length + 4 * bones.Length + 8 * uv.Length
            + 8 * uv1.Length + 12 * outwards.Length;
        gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)bytes, null, BufferUsageARB.StaticDraw);
        nint at = 0;
        Send(VertexPart.Position, positions, 3, ref at);
        Send(VertexPart.Normal, normals, 3, ref at);
        Send(VertexPart.Color, colors, 4, ref at, VertexAttribPointerType.UnsignedByte);
        Send(VertexPart.Bone, bones, 1, ref at);
        Send(VertexPart.Uv, uv, 2, ref at);
        Send(VertexPart.Uv1, uv1, 2, ref at);
        Send(VertexPart.Outwards, outwards, 3, ref at);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, triangles, BufferUsageARB.StaticDraw);
    }

    public void Draw(int count)
    {
        if (count == 0)
            return;
        gl.BindVertexArray(array);
        gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, null);
        Gpu.Count(count);
    }

    public void Free()
    {
        GC.SuppressFinalize(this);
        if (IsStale)
            return;
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(vertices);
        gl.DeleteBuffer(indices);
    }

    void Send<T>(VertexPart part, T[] values, int count, ref nint at, VertexAttribPointerType type = VertexAttribPointerType.Float)
        where T : unmanaged
    {
        if (values.Length == 0)
        {
            gl.DisableVertexAttribArray((uint)part);
            return;
        }
        gl.BufferSubData<T>(BufferTargetARB.ArrayBuffer, at, values);
        gl.EnableVertexAttribArray((uint)part);
        gl.VertexAttribPointer((uint)part, count, type, type == VertexAttribPointerType.UnsignedByte, (uint)sizeof(T), (void*)at);
        at += values.Length * sizeof(T);
    }
}
