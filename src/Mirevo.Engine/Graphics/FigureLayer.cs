namespace Mirevo.Engine;

/// <summary>
/// Draws figures in twice the size of the picture and shrinks them into it: four samples for each pixel, with colour and depth.
/// </summary>
sealed class FigureLayer
{
    const int Scale = 2;

    static readonly PropertyId picture = "_MainTex", depths = "_DepthTex";
    static readonly Material empty = new(ShaderList.Emptied);

    readonly Material copy = new(ShaderList.Shrunk);
    readonly PictureTiles tiles = new();
    readonly List<SkinRenderer> figures = [];
    Target? layer;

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
        FigureTiles.Find(view, figures, tiles);
        if (tiles.IsEmpty)
            return true;
        DrawLayer(view, layers, into);
        Target.Use(into);
        Gpu.SetArea(new Rect(0, 0, into.Width, into.Height), clipped: false);
        Gpu.SkipRows(into.UnseenRows);
        tiles.Draw(copy);
        return true;
    }

    public void Free()
    {
        layer.DestroyNow();
        layer = null;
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
        tiles.Draw(empty);
        DrawList.World.Draw(view, layers, DrawPart.Figures);
    }
}
