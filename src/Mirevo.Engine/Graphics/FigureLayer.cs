namespace Mirevo.Engine;

/// <summary>
/// Draws figures in twice the size of the picture and shrinks them into it: four samples for each pixel, with colour and depth. Where time is
/// short they keep each pose for some frames, which pays for it: scenery and figures are then copied together.
/// </summary>
sealed class FigureLayer
{
    const int Scale = 2;

    static readonly PropertyId picture = "_MainTex", depths = "_DepthTex";
    static readonly Material empty = new(ShaderList.Emptied);

    readonly Material copy = new(ShaderList.Shrunk);
    readonly FigureTiles tiles = new();
    readonly List<SkinRenderer> figures = [];
    Target? layer, kept;
    (Matrix4x4 View, int UnseenRows) keptFor;

    /// <summary>Shows scenery and figures as in the last frame.</summary>
    /// <returns>False if they have to be drawn.</returns>
    public bool Repeat(DrawView view, Target into)
    {
        if (kept == null || !Quality.PosesWait || keptFor != (view.Matrix, into.UnseenRows) || (kept.Width, kept.Height) != (into.Width, into.Height)) return false;
        kept.CopyWhole(into);
        foreach (var figure in figures) GroundShadows.Add(figure, view);
        return true;
    }

    /// <param name="into">Has the scenery already.</param>
    /// <returns>False if it can't: then figures have to be drawn like everything else.</returns>
    public bool Draw(DrawView view, int layers, Target into)
    {
        if (!Relief.HasSmoothEdges || Scale * Math.Max(into.Width, into.Height) > Gpu.LargestTexture)
        {
            Free();
            return false;
        }
        figures.Clear();
        DrawList.World.FindFigures(view, layers, figures);
        tiles.Find(view, figures);
        if (!tiles.IsEmpty)
        {
            DrawLayer(view, layers, into);
            Target.Use(into);
            Gpu.SetArea(new Rect(0, 0, into.Width, into.Height), clipped: false);
            Gpu.SkipRows(into.UnseenRows);
            tiles.Draw(into, copy);
        }
        if (Quality.PosesRest) Keep(view, into);
        return true;
    }

    /// <summary>The next picture shows everything as it is by then.</summary>
    public void Forget() => keptFor = default;

    public void Free()
    {
        layer.DestroyNow();
        kept.DestroyNow();
        (layer, kept) = (null, null);
        figures.Clear();
    }

    void DrawLayer(DrawView view, int layers, Target into)
    {
        var (width, height) = (Scale * into.Width, Scale * into.Height);
        if (layer == null || (layer.Width, layer.Height) != (width, height))
        {
            layer.DestroyNow();
            layer = new Target(width, height) { Name = "figures in the world" };
            copy.Values.Set(picture, layer);
            copy.Values.Set(depths, layer.Depth);
        }
        Target.Use(layer);
        Gpu.SetArea(new Rect(0, 0, width, height), clipped: false);
        Gpu.SkipRows(Scale * into.UnseenRows);
        tiles.Draw(layer, empty);
        DrawList.World.Draw(view, layers, DrawPart.Figures);
    }

    void Keep(DrawView view, Target into)
    {
        if (kept == null || (kept.Width, kept.Height) != (into.Width, into.Height))
        {
            kept.DestroyNow();
            kept = new Target(into.Width, into.Height) { Name = "scenery with figures" };
        }
        (keptFor, kept.UnseenRows) = ((view.Matrix, into.UnseenRows), into.UnseenRows);
        into.CopyWhole(kept);
        Target.Use(into);
    }
}
