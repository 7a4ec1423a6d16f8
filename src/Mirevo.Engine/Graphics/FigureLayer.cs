namespace Mirevo.Engine;

/// <summary>
/// Draws figures in twice the size of the picture and shrinks them into it: four samples for each pixel, with colour and depth. Where time is
/// short they keep each pose for two frames, which pays for it.
/// </summary>
sealed class FigureLayer
{
    const int Scale = 2;

    static readonly PropertyId picture = "_MainTex", depths = "_DepthTex";
    static readonly Material empty = new(ShaderList.Emptied);

    readonly Material copy = new(ShaderList.Shrunk);
    readonly FigureTiles tiles = new();
    readonly List<SkinRenderer> figures = [];
    Target? layer;
    (Matrix4x4 View, int UnseenRows) drawnFor;

    /// <returns>False if it can't: then they have to be drawn like everything else.</returns>
    public bool Draw(DrawView view, int layers, Target into)
    {
        if (!Relief.HasSmoothEdges || Scale * Math.Max(into.Width, into.Height) > Gpu.LargestTexture)
        {
            Free();
            return false;
        }
        if (layer == null || (layer.Width, layer.Height) != (Scale * into.Width, Scale * into.Height)) MakeLayer(into);
        if (!Quality.PosesWait || drawnFor != (view.Matrix, into.UnseenRows)) DrawFigures(view, layers, into);
        else if (view.Lighting.SunMap == null)
            foreach (var figure in figures) GroundShadows.Add(figure, view);
        if (tiles.IsEmpty) return true;
        Target.Use(into);
        Gpu.SetArea(new Rect(0, 0, into.Width, into.Height), clipped: false);
        Gpu.SkipRows(into.UnseenRows);
        tiles.Draw(into, copy);
        return true;
    }

    public void Free()
    {
        layer.DestroyNow();
        layer = null;
        figures.Clear();
    }

    void MakeLayer(Target into)
    {
        layer.DestroyNow();
        layer = new Target(Scale * into.Width, Scale * into.Height) { Name = "figures in the world" };
        copy.Values.Set(picture, layer);
        copy.Values.Set(depths, layer.Depth);
        drawnFor = default;
    }

    void DrawFigures(DrawView view, int layers, Target into)
    {
        drawnFor = (view.Matrix, into.UnseenRows);
        figures.Clear();
        DrawList.World.FindFigures(view, layers, figures);
        tiles.Find(view, figures);
        if (tiles.IsEmpty) return;
        Target.Use(layer);
        Gpu.SetArea(new Rect(0, 0, layer!.Width, layer.Height), clipped: false);
        Gpu.SkipRows(Scale * into.UnseenRows);
        tiles.Draw(layer, empty);
        DrawList.World.Draw(view, layers, DrawPart.Figures);
    }
}
