using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>A texture that can be drawn into. Null stands for the window wherever a target is asked for.</summary>
public sealed unsafe class Target : Texture
{
    static readonly List<Target> _spare = [];

    uint _frame;

    /// <param name="depth">Needed by everything that is not flat.</param>
    public Target(int width, int height, bool depth = true) : base(width, height)
    {
        if (depth)
            Depth = new DepthTexture(width, height);
    }

    /// <summary>Where everything lands that is drawn now.</summary>
    public static Target? Active { get; private set; }

    /// <summary>In place of the window, see <see cref="Screen.Magnify"/>.</summary>
    internal static Target? StandIn { get; set; }

    public Texture? Depth { get; }

    /// <summary>The lowest ones, which nobody will see: they keep what they held.</summary>
    internal int UnseenRows { get; set; }

    /// <summary>A target for a moment. Its picture is whatever was there before. Give it back with <see cref="Return"/>.</summary>
    public static Target Rent(int width, int height, bool depth = false)
    {
        for (var i = 0; i < _spare.Count; i++)
        {
            var found = _spare[i];
            if (found.Width != width || found.Height != height || found.Depth is not null != depth)
                continue;
            _spare.RemoveAt(i);
            return found;
        }
        return new Target(width, height, depth) { Name = "rented" };
    }

    public static void Return(Target? rented)
    {
        if (rented == null || _spare.Contains(rented))
            return;
        _spare.Add(rented);
        if (_spare.Count <= 8)
            return;
        _spare[0].DestroyNow(); // a window that is being dragged asks for many sizes
        _spare.RemoveAt(0);
    }

    /// <summary>For one of its pictures at a time: the system is slow to hand it out, and all at once would be felt.</summary>
    /// <returns>False if it did: then another frame should draw into it.</returns>
    internal bool TakeMemory()
    {
        if (HasMemory && Depth is null or { HasMemory: true })
            return true;
        _ = HasMemory ? Depth!.Id : Id;
        return false;
    }

    public static void Use(Target? target)
    {
        if (target == null)
        {
            UseScreen();
            return;
        }
        target.Bind();
        target.MarkChanged();
        Active = target;
        Gpu.Gl.Viewport(0, 0, (uint)target.Width, (uint)target.Height);
    }

    /// <summary>Empties what is drawn into now, with its depth.</summary>
    public static void Clear(Color color)
    {
        var gl = Gpu.Gl;
        Gpu.Set(DrawState.Solid); // depth is only cleared while it may be written
        gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    public static void ClearDepth()
    {
        Gpu.Set(DrawState.Solid);
        Gpu.Gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    /// <summary>Copies the picture, stretched where sizes differ. Goes on drawing into the other one.</summary>
    public void CopyTo(Target? other) => CopyTo(other, Vector2.Zero);

    /// <param name="shift">Moves what is seen by some pixels; the picture is enlarged a little, so that no edge shows.</param>
    internal void CopyTo(Target? other, Vector2 shift)
    {
        Bind();
        var source = _frame;
        Use(other);
        var gl = Gpu.Gl;
        var (width, height) = other == null ? (Screen.Width, Screen.Height) : (other.Width, other.Height);
        var (x, y) = ((int)MathF.Round(shift.X), (int)MathF.Round(shift.Y));
        var margin = Math.Max(Math.Abs(x), Math.Abs(y));
        var isExact = (Width, Height) == (width, height) && margin == 0;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, source);
        gl.BlitFramebuffer(margin + x, margin + y, Width - margin + x, Height - margin + y, 0, 0, width, height,
            ClearBufferMask.ColorBufferBit, isExact ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, (other ?? StandIn)?._frame ?? 0);
    }

    /// <summary>Shrinks the picture into some rows of another one, and goes on drawing there.</summary>
    internal void CopyToRows(Target other, int first, int count)
    {
        Bind();
        var source = _frame;
        Use(other);
        Gpu.Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, source);
        Gpu.Gl.BlitFramebuffer(0, 0, Width, Height, 0, first, other.Width, first + count, ClearBufferMask.ColorBufferBit,
            BlitFramebufferFilter.Linear);
        Gpu.Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, other._frame);
    }

    /// <summary>
    /// Copies picture and depth into a target of the same size, and goes on drawing there. The window keeps its depth in a form of its own.
    /// </summary>
    internal void CopyWhole(Target other)
    {
        if ((Width, Height) != (other.Width, other.Height) || Depth is null || other.Depth is null)
            throw new ArgumentException($"Depth can't be copied from {this} to {other}.");
        if (Gpu.CopiesTextures)
        {
            Copy(this, other, other.UnseenRows);
            Copy(Depth, other.Depth, other.UnseenRows);
            Use(other);
            return;
        }
        Bind();
        var source = _frame;
        Use(other);
        Gpu.Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, source);
        Gpu.Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit,
            BlitFramebufferFilter.Nearest);

        static void Copy(Texture from, Texture to, int firstRow) =>
            Gpu.Gl.CopyImageSubData(from.Id, CopyImageSubDataTarget.Texture2D, 0, 0, firstRow, 0, to.Id, CopyImageSubDataTarget.Texture2D,
                0, 0, firstRow, 0, (uint)from.Width, (uint)(from.Height - firstRow), 1);
    }

    /// <summary>Takes over what the window shows so far.</summary>
    internal void CopyFromScreen()
    {
        Use(this);
        Gpu.Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, StandIn?._frame ?? 0);
        Gpu.Gl.BlitFramebuffer(0, 0, Screen.Width, Screen.Height, 0, 0, Width, Height, ClearBufferMask.ColorBufferBit,
            BlitFramebufferFilter.Nearest);
    }

    internal static void UseScreen()
    {
        if (StandIn is { } screen)
            screen.Bind();
        else
            Gpu.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        Gpu.Gl.Viewport(0, 0, (uint)Screen.Width, (uint)Screen.Height);
        Active = null;
    }

    protected override void Free()
    {
        if (_frame != 0 && Gpu.IsOpen)
            Gpu.Gl.DeleteFramebuffer(_frame);
        _frame = 0;
        if (ReferenceEquals(Active, this))
            Active = null;
        Depth.DestroyNow();
        base.Free();
    }

    void Bind()
    {
        var gl = Gpu.Gl;
        if (_frame != 0)
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
            return;
        }
        var (color, depth) = (Id, Depth?.Id ?? 0);
        _frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, color, 0);
        if (depth != 0)
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment,
                TextureTarget.Texture2D, depth, 0);
        var status = gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        if (status != GLEnum.FramebufferComplete)
            throw new InvalidOperationException($"{this} can't be drawn into: {status}");
    }
}
