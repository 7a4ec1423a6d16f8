using System.Runtime.CompilerServices;
using ImGuiNET;
using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>Draws the debug windows over the finished picture.</summary>
sealed unsafe class DebugGuiPainter
{
    readonly GL gl = Gpu.Gl;
    readonly uint array, vertices, indices;
    readonly Texture letters;
    readonly Material material;
    readonly DrawView view = new();

    public DebugGuiPainter()
    {
        ImGui.GetIO().Fonts.GetTexDataAsRGBA32(out nint pixels, out var width, out var height);
        letters = new Texture(new Picture(width, height, new Span<ByteColor>((void*)pixels, width * height).ToArray()), "debug letters");
        material = new Material(ShaderList.DebugGui) { Texture = letters };

        (array, vertices, indices) = (gl.GenVertexArray(), gl.GenBuffer(), gl.GenBuffer());
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        var size = (uint)Unsafe.SizeOf<ImDrawVert>();
        Describe(VertexPart.Position, 2, VertexAttribPointerType.Float, 0);
        Describe(VertexPart.Uv, 2, VertexAttribPointerType.Float, 8);
        Describe(VertexPart.Color, 4, VertexAttribPointerType.UnsignedByte, 16);

        void Describe(VertexPart part, int count, VertexAttribPointerType type, int offset)
        {
            gl.EnableVertexAttribArray((uint)part);
            gl.VertexAttribPointer((uint)part, count, type, type == VertexAttribPointerType.UnsignedByte, size, (void*)offset);
        }
    }

    public void Draw(ImDrawDataPtr data)
    {
        Target.UseScreen();
        var toClip = Matrix4x4.CreateScale(2f / Screen.Width, -2f / Screen.Height, 1) * Matrix4x4.CreateTranslation(-1, 1, 0);
        view.Begin(null, Screen.Width, Screen.Height, toClip, Lighting.None);
        view.Use(material);
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.Enable(EnableCap.ScissorTest);
        for (var i = 0; i < data.CmdListsCount; i++)
        {
            var list = data.CmdListsRange[i];
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(list.VtxBuffer.Size * sizeof(ImDrawVert)), (void*)list.VtxBuffer.Data,
                BufferUsageARB.StreamDraw);
            gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(list.IdxBuffer.Size * sizeof(ushort)), (void*)list.IdxBuffer.Data,
                BufferUsageARB.StreamDraw);
            for (var call = 0; call < list.CmdBuffer.Size; call++)
                Draw(list.CmdBuffer[call]);
        }
        gl.Disable(EnableCap.ScissorTest);
    }

    void Draw(ImDrawCmdPtr call)
    {
        var area = call.ClipRect; // left, top, right, bottom
        gl.Scissor((int)area.X, (int)(Screen.Height - area.W), (uint)MathF.Max(0, area.Z - area.X), (uint)MathF.Max(0, area.W - area.Y));
        gl.DrawElementsBaseVertex(PrimitiveType.Triangles, call.ElemCount, DrawElementsType.UnsignedShort,
            (void*)(call.IdxOffset * sizeof(ushort)), (int)call.VtxOffset);
    }
}
