using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>
/// The OpenGL context and the state it is in. Main thread only. Without a window it is closed: textures, meshes and materials
/// can be made and used all the same, they reach the card when they are first drawn.
/// </summary>
public static unsafe class Gpu
{
    static readonly string[] _softwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Basic Render"];

    /// <summary>Told by the thread that finds what nobody uses any more.</summary>
    static readonly ConcurrentQueue<Action> _lost = new();

    static DrawState? _state;
    static GL? _gl;
    static int _thread;

    /// <summary>Always closed for threads that did not open it: the card listens to one only.</summary>
    public static bool IsOpen => _gl != null && _thread == Environment.CurrentManagedThreadId;

    /// <summary>What draws, as the driver calls it.</summary>
    public static string Renderer { get; private set; } = "none";

    public static string Vendor { get; private set; } = "";

    public static string Version { get; private set; } = "";

    /// <summary>Without a graphics card triangles are what costs time, and many passes are left out.</summary>
    public static bool IsSoftware { get; set; }

    /// <summary>Textures that one pass can draw into.</summary>
    public static int MostTargets { get; private set; } = 1;

    /// <summary>Longest side of a texture.</summary>
    public static int LargestTexture { get; private set; } = 2048;

    /// <summary>Can copy memory from texture to texture: without a graphics card twice as fast as drawing it.</summary>
    internal static bool CopiesTextures { get; private set; }

    /// <summary>Since the beginning of the frame.</summary>
    public static int DrawCalls { get; private set; }

    public static int Triangles { get; private set; }

    internal static GL Gl => _gl ?? throw new InvalidOperationException("Nothing can be drawn without a window.");

    internal static void Open(GL context)
    {
        (_gl, _thread) = (context, Environment.CurrentManagedThreadId);
        Renderer = _gl.GetStringS(StringName.Renderer);
        Vendor = _gl.GetStringS(StringName.Vendor);
        Version = _gl.GetStringS(StringName.Version);
        IsSoftware = _softwareRenderers.Any(Renderer.Contains);
        CopiesTextures = _gl.IsExtensionPresent("GL_ARB_copy_image");
        MostTargets = _gl.GetInteger(GetPName.MaxDrawBuffers);
        LargestTexture = _gl.GetInteger(GetPName.MaxTextureSize);
        _state = null;
        _gl.FrontFace(FrontFaceDirection.CW); // the world is left-handed: triangles are clockwise seen from the front
        _gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        _gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        for (var side = 0; side < 4; side++)
            _gl.Enable(EnableCap.ClipDistance0 + side); // every vertex program says what its clip area cuts
        MeshBuffer.SetMissingParts();
    }

    internal static void Close() => _gl = null;

    /// <summary>For finalizers, which run beside the main thread.</summary>
    internal static void FreeSoon(Action free) => _lost.Enqueue(free);

    internal static void FreeLost()
    {
        while (_lost.TryDequeue(out var free))
            free();
    }

    internal static void ResetCounts() => DrawCalls = Triangles = 0;

    internal static void Count(int indices)
    {
        DrawCalls++;
        Triangles += indices / 3;
    }

    internal static void Set(in DrawState next)
    {
        if (_state == next)
            return;
        _state = next;
        Switch(EnableCap.Blend, next.Blend);
        Switch(EnableCap.DepthTest, next.TestDepth || next.WriteDepth);
        Switch(EnableCap.CullFace, next.Faces != Faces.Both);
        Gl.DepthFunc(next.TestDepth ? DepthFunction.Lequal : DepthFunction.Always);
        Gl.DepthMask(next.WriteDepth);
        Gl.CullFace(next.Faces == Faces.Back ? TriangleFace.Front : TriangleFace.Back);
    }

    /// <summary>Part of the target that pictures are fitted into.</summary>
    /// <param name="clipped">Nothing outside may change, also by clearing.</param>
    internal static void SetArea(Rect area, bool clipped)
    {
        var (x, y, width, height) =
            ((int)MathF.Round(area.X), (int)MathF.Round(area.Y), (uint)MathF.Round(area.Width), (uint)MathF.Round(area.Height));
        Gl.Viewport(x, y, width, height);
        Switch(EnableCap.ScissorTest, clipped);
        if (clipped)
            Gl.Scissor(x, y, width, height);
    }

    /// <summary>Pixels outside stay as they are until <see cref="SetArea"/>.</summary>
    internal static void Clip(Rect area)
    {
        Gl.Enable(EnableCap.ScissorTest);
        Gl.Scissor((int)area.X, (int)area.Y, (uint)area.Width, (uint)area.Height);
    }

    /// <summary>Everything may change again.</summary>
    internal static void Unclip() => Gl.Disable(EnableCap.ScissorTest);

    /// <summary>The lowest rows stay as they are until <see cref="SetArea"/>.</summary>
    internal static void SkipRows(int count)
    {
        if (count > 0)
            Clip(new Rect(0, count, LargestTexture, LargestTexture));
    }

    /// <summary>What the window shows after the present drawing.</summary>
    internal static Picture ReadScreen(int width, int height)
    {
        Target.UseScreen();
        var picture = new Picture(width, height);
        fixed (ByteColor* pixels = picture.Pixels)
            Gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        foreach (ref var pixel in picture.Pixels.AsSpan())
            pixel = pixel with { A = 255 }; // a window has no holes
        return picture;
    }

    static void Switch(EnableCap what, bool on)
    {
        if (on)
            Gl.Enable(what);
        else
            Gl.Disable(what);
    }
}
