using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>
/// Several samples for each pixel, with their depth: what is drawn here gets smooth edges. Only for what moves, because without a graphics
/// card each sample costs time. What stands still is smooth already.
/// </summary>
sealed class SampledPicture
{
    const int Samples = 4;

    uint frame, color, depth;
    int width, height;

    /// <summary>Goes on with what a picture holds so far.</summary>
    public void Begin(Target picture)
    {
        var gl = Gpu.Gl;
        if ((width, height) != (picture.Width, picture.Height)) Make(picture.Width, picture.Height);
        Target.Use(picture);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, frame);
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
    }

    /// <summary>Makes one pixel of its samples again, and goes on drawing there.</summary>
    public void End(Target into)
    {
        var gl = Gpu.Gl;
        Target.Use(into);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit, BlitFramebufferFilter.Nearest);
        Target.Use(into);
    }

    public void Free()
    {
        if (frame == 0 || !Gpu.IsOpen) return;
        Gpu.Gl.DeleteFramebuffer(frame);
        Gpu.Gl.DeleteRenderbuffer(color);
        Gpu.Gl.DeleteRenderbuffer(depth);
        (frame, width, height) = (0, 0, 0);
    }

    void Make(int newWidth, int newHeight)
    {
        Free();
        (width, height) = (newWidth, newHeight);
        var gl = Gpu.Gl;
        frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        color = Attach(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        depth = Attach(InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);

        uint Attach(InternalFormat format, FramebufferAttachment place)
        {
            var buffer = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, Samples, format, (uint)width, (uint)height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
            return buffer;
        }
    }
}
