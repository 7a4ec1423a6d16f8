/*
 * Uploads the ImGui font picture once and draws the window triangles on the screen whenever Draw
 * is called. The constructor needs a current ImGui context and an open Gpu; it records the vertex
 * layout in a vertex array. Draw then refills the same two buffers for each command list and makes
 * one draw call for each command, cut to that command's rectangle.
 */
using System.Runtime.CompilerServices;
using ImGuiNET;
using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>Draws the debug windows over the finished picture.</summary>
sealed unsafe class DebugGuiPainter
{
    readonly GL _gl = Gpu.Gl;
    readonly uint _array, _vertices, _indices;
    readonly Texture _letters;
    readonly Material _material;
    readonly DrawView _view = new();

    public DebugGuiPainter()
    {
        ImGui.GetIO().Fonts.GetTexDataAsRGBA32(out nint pixels, out var width, out var height);
        _letters = new Texture(new Picture(width, height, new Span<ByteColor>((void*)pixels, width * height).ToArray()), "debug letters");
        _material = new Material(ShaderList.DebugGui) { Texture = _letters };

        (_array, _vertices, _indices) = (_gl.GenVertexArray(), _gl.GenBuffer(), _gl.GenBuffer());
        _gl.BindVertexArray(_array);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        // The vertex array remembers this binding, so Draw doesn't repeat it. The array buffer
        // isn't remembered that way and has to be bound again before it is filled.
        _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indices);
        var size = (uint)Unsafe.SizeOf<ImDrawVert>();
        // Offsets follow ImDrawVert: two floats of position, two of UV from byte 8, four color
        // bytes from 16.
        Describe(VertexPart.Position, 2, VertexAttribPointerType.Float, 0);
        Describe(VertexPart.Uv, 2, VertexAttribPointerType.Float, 8);
        Describe(VertexPart.Color, 4, VertexAttribPointerType.UnsignedByte, 16);

        void Describe(VertexPart part, int count, VertexAttribPointerType type, int offset)
        {
            _gl.EnableVertexAttribArray((uint)part);
            // Only the color bytes are normalized, so 255 arrives as 1.
            _gl.VertexAttribPointer((uint)part, count, type, type == VertexAttribPointerType.UnsignedByte, size, (void*)offset);
        }
    }

    public void Draw(ImDrawDataPtr data)
    {
        Target.UseScreen();
        // ImGui counts pixels from the upper left corner: (0, 0) becomes (-1, 1), and the lower
        // right corner becomes (1, -1).
        var toClip = Matrix4x4.CreateScale(2f / Screen.Width, -2f / Screen.Height, 1) * Matrix4x4.CreateTranslation(-1, 1, 0);
        _view.Begin(null, Screen.Width, Screen.Height, toClip, Lighting.None);
        _view.Use(_material);
        _gl.BindVertexArray(_array);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        _gl.Enable(EnableCap.ScissorTest);
        for (var i = 0; i < data.CmdListsCount; i++)
        {
            var list = data.CmdListsRange[i];
            // Replaces the previous list's data, so a list's commands must be drawn before the
            // next upload.
            _gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(list.VtxBuffer.Size * sizeof(ImDrawVert)), (void*)list.VtxBuffer.Data,
                BufferUsageARB.StreamDraw);
            _gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(list.IdxBuffer.Size * sizeof(ushort)), (void*)list.IdxBuffer.Data,
                BufferUsageARB.StreamDraw);
            for (var call = 0; call < list.CmdBuffer.Size; call++)
                Draw(list.CmdBuffer[call]);
        }
        // Left on, the last rectangle would also cut what is drawn later.
        _gl.Disable(EnableCap.ScissorTest);
    }

    void Draw(ImDrawCmdPtr call)
    {
        var area = call.ClipRect; // left, top, right, bottom
        // OpenGL counts from the bottom: on a screen 1000 high, an area from 100 to 300 starts at
        // 700 and is 200 high. Negative sizes become 0 before the cast to unsigned.
        _gl.Scissor((int)area.X, (int)(Screen.Height - area.W), (uint)MathF.Max(0, area.Z - area.X), (uint)MathF.Max(0, area.W - area.Y));
        // IdxOffset counts indices, but the call wants bytes; VtxOffset is added to each index.
        _gl.DrawElementsBaseVertex(PrimitiveType.Triangles, call.ElemCount, DrawElementsType.UnsignedShort,
            (void*)(call.IdxOffset * sizeof(ushort)), (int)call.VtxOffset);
    }
}
