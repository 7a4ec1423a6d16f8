/*
 * Turns the entries of a canvas into draw calls. Refresh lets the content update and, on a change,
 * groups the entries into runs and writes the vertices to the buffer that the draws read. A full
 * draw refreshes by itself and uses the kept runs, while a draw of a part picks its own runs from
 * the same entries and relies on an earlier refresh. Each run then gets a material, its textures
 * and, where effects are needed, the values of its mask.
 */
namespace Mirevo.Engine;

/// <summary>Draws the content of a canvas with as few calls as its materials, pictures and masks allow.</summary>
sealed class CanvasPainter(CanvasContent content)
{
    static readonly PropertyId _pages = "_Pages", _mainTexture = "_MainTex";
    static readonly PropertyBlock _block = new();
    static Material? _plain, _picture, _effects;

    /// <summary>
    /// Scratch list for draws of a part, filled and used up within one call, so the kept runs stay
    /// untouched.
    /// </summary>
    static readonly List<CanvasRun> _some = [];

    readonly List<CanvasRun> _runs = [];
    CanvasBuffer? _buffer;

    /// <summary>Brings everything up to date that has to be drawn.</summary>
    public void Refresh()
    {
        var isChanged = content.Refresh();
        // A new buffer holds nothing yet, so it counts as a change even when the content has none;
        // otherwise the runs would draw vertices that were never written.
        if (_buffer is null or { IsStale: true })
            (_buffer, isChanged) = (new CanvasBuffer(), true);
        if (!isChanged)
            return;
        FindRuns(_runs, null);
        _buffer.Write(content.Vertices);
    }

    /// <param name="toClip">From the space of the canvas.</param>
    public void Draw(DrawView view, in Matrix4x4 toClip)
    {
        Refresh();
        GlyphStore.DrawWaiting();
        Draw(view, toClip, _runs);
    }

    /// <summary>Only what touches a part of the canvas, as it was at the last <see cref="Refresh"/>.</summary>
    public void Draw(DrawView view, in Matrix4x4 toClip, Rect part)
    {
        FindRuns(_some, part);
        Draw(view, toClip, _some);
    }

    public void Free()
    {
        _buffer?.Free();
        _buffer = null;
        _runs.Clear();
    }

    void FindRuns(List<CanvasRun> found, Rect? part)
    {
        found.Clear();
        foreach (ref readonly var entry in content.Entries)
        {
            if (entry.Count == 0 || part is { } wanted && !entry.Area.Overlaps(wanted))
                continue;
            // Joining needs an unbroken range of vertices: entries at 0 with 4 and at 4 with 8
            // become one run of 12. An entry left out for its area leaves a gap, so the next one
            // starts a new run.
            if (found.Count > 0 && found[^1] is var last && last.First + last.Count == entry.First && last.IsLike(entry))
                found[^1] = last with { Count = last.Count + entry.Count };
            else
                found.Add(new CanvasRun(entry.First, entry.Count, entry.Graphic.Material, entry.Graphic.OwnTexture, entry.Mask));
        }
    }

    void Draw(DrawView view, in Matrix4x4 toClip, List<CanvasRun> chosen)
    {
        if (chosen.Count == 0)
            return;
        Matrix4x4.Invert(content.Space, out var toCanvas);
        foreach (var run in chosen)
            Draw(view, run, toClip, toCanvas);
        UiStatistics.Batches += chosen.Count;
    }

    void Draw(DrawView view, in CanvasRun run, in Matrix4x4 toClip, in Matrix4x4 toCanvas)
    {
        if (run.Material is { IsDestroyed: true })
            return;
        var needsEffects = run.Material is not null || run.Mask != null;
        // The control's own material wins. Without one, a mask asks for the effects, and only
        // unmasked controls are split by whether they have a picture.
        var material = run.Material
            ?? (needsEffects
                ? _effects ??= New("UI/Effects") : run.Picture == null ? _plain ??= New("UI/Default") : _picture ??= New("UI/Picture"));
        _ = run.Mask?.Shape?.ActiveSprite?.OuterUv; // gets its place now if it has none: that may make another texture
        _block.Set(_pages, SpritePages.Texture);
        _block.Set(_mainTexture, run.Picture);
        var program = view.Use(material, _block);
        program.Set("toClip", toClip);
        program.Set("depth", 0f);
        if (needsEffects)
        {
            program.Set("hasOwnPicture", run.Picture == null ? 0f : 1f);
            SetMask(program, run.Mask?.Shape, toCanvas);
        }
        _buffer!.Draw(run.First, run.Count);
    }

    static void SetMask(GpuProgram program, Image? shape, in Matrix4x4 toCanvas)
    {
        var sprite = shape?.ActiveSprite;
        program.Set("hasMask", sprite?.Picture == null ? 0f : 1f);
        if (sprite?.Picture == null)
            return;
        var rect = shape!.RectNode.Rect;
        Matrix4x4.Invert(shape.Node.Matrix * toCanvas, out var toShape);
        var (right, up) = (1 / Math.Max(rect.Width, .01f), 1 / Math.Max(rect.Height, .01f));
        // The dot product with (x, y, 1) gives a share of the width: for a shape that is not
        // turned or moved, with X = -100 and a width of 200, a point at 50 gives (50 + 100) / 200
        // = .75.
        program.Set("maskRight", new Vector4(toShape.M11, toShape.M21, toShape.M41 - rect.X, 0) * right);
        program.Set("maskUp", new Vector4(toShape.M12, toShape.M22, toShape.M42 - rect.Y, 0) * up);
        var border = shape.Type == ImageType.Sliced ? ImageMesh.FitBorder(sprite.Border, rect.Size, rect.Size) : default;
        program.Set("maskBorder", border * new Vector4(right, up, right, up));
        program.Set("maskOuter", sprite.OuterUv);
        program.Set("maskInner", border == default ? sprite.OuterUv : sprite.InnerUv);
        program.Set("maskPage", (float)sprite.Picture.Place.Page);
    }

    static Material New(string shader) => new(Shader.Find(shader)!);
}
