using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>Brings pixels back from the card, by way of a frame that only serves for it.</summary>
static unsafe class TextureReader
{
    static GL? gl;
    static uint frame;

    public static Picture Read(Texture texture, int page, int x, int y, int width, int height)
    {
        if (!ReferenceEquals(gl, Gpu.Gl)) (gl, frame) = (Gpu.Gl, Gpu.Gl.GenFramebuffer());
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        if (texture.Pages > 0) gl.FramebufferTextureLayer(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, texture.Id, 0, page);
        else gl.FramebufferTexture2D(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture.Id, 0);
        var picture = new Picture(width, height);
        fixed (ByteColor* pixels = picture.Pixels) gl.ReadPixels(x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        Target.Use(Target.Active); // reading and drawing go together again
        return picture;
    }
}
