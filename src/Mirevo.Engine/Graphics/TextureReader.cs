using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>Brings pixels back from the card or to another texture, by way of a frame that only serves for it.</summary>
static unsafe class TextureReader
{
    static GL? _gl;
    static uint _frame;

    public static Picture Read(Texture texture, int page, int x, int y, int width, int height)
    {
        Begin(texture, page);
        var picture = new Picture(width, height);
        fixed (ByteColor* pixels = picture.Pixels)
            Gpu.Gl.ReadPixels(x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        End();
        return picture;
    }

    /// <summary>Copies all pages to another texture, which may have more, without a way through memory.</summary>
    public static void Copy(Texture from, Texture to)
    {
        if (Gpu.CopiesTextures) // without a graphics card the other way takes seconds
        {
            Gpu.Gl.CopyImageSubData(from.Id, CopyImageSubDataTarget.Texture2DArray, 0, 0, 0, 0, to.Id,
                CopyImageSubDataTarget.Texture2DArray, 0, 0, 0, 0, (uint)from.Width, (uint)from.Height, (uint)from.Pages);
            return;
        }
        to.BindForWork();
        for (var page = 0; page < from.Pages; page++)
        {
            Begin(from, page);
            Gpu.Gl.CopyTexSubImage3D(to.Kind, 0, 0, 0, page, 0, 0, (uint)from.Width, (uint)from.Height);
        }
        End();
    }

    static void Begin(Texture texture, int page)
    {
        var id = texture.Id; // may be created only now
        if (!ReferenceEquals(_gl, Gpu.Gl))
            (_gl, _frame) = (Gpu.Gl, Gpu.Gl.GenFramebuffer());
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _frame);
        if (texture.Pages > 0)
            _gl.FramebufferTextureLayer(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, id, 0, page);
        else
            _gl.FramebufferTexture2D(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0,
                TextureTarget.Texture2D, id, 0);
    }

    static void End()
    {
        // A texture that still hangs on a frame keeps its memory after it was deleted.
        _gl!.FramebufferTexture2D(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, 0, 0);
        Target.Use(Target.Active); // reading and drawing go together again
    }
}
