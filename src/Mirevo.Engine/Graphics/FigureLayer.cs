namespace Mirevo.Engine;

/// <summary>
/// Draws figures in twice the size of the picture and shrinks them into it: four samples for each pixel, with colour and depth.
/// All cameras share the layer, as none needs it longer than it draws.
/// </summary>
static class FigureLayer
{
    const int Scale = 2;

    /// <summary>Pixels by which the layer grows: a new one has to be cleared, which takes long.</summary>
    const int Step = 256;

    /// <summary>After so many pictures that needed less than half of the layer, it gets smaller.</summary>
    const int Patience = 100;

    static readonly PropertyId picture = "_MainTex", depths = "_DepthTex", place = "_Place";
    static readonly Material empty = new(ShaderList.Emptied), copy = new(ShaderList.Shrunk);
    static readonly PictureTiles tiles = new();
    static readonly List<SkinRenderer> figures = [];

    static Target? layer;
    static int wasted;

    /// <param name="into">Has the scenery already.</param>
    /// <returns>False if it can't: then figures have to be drawn like everything else.</returns>
    public static bool Draw(DrawView view, int layers, Target into)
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

    public static void Free()
    {
        layer.DestroyNow();
        layer = null;
        figures.Clear();
    }

    static void DrawLayer(DrawView view, int layers, Target into)
    {
        var part = tiles.Around;
        Fit(part.Size * Scale);
        var size = new Vector2(layer!.Width, layer.Height);
        var (whole, corner) = (new Vector2(into.Width, into.Height) * Scale, part.Min * Scale);
        copy.Values.Set(picture, layer);
        copy.Values.Set(depths, layer.Depth);
        copy.Values.Set(place, new Vector4(whole / size, -corner.X / size.X, -corner.Y / size.Y));
        Target.Use(layer);
        Gpu.SetArea(new Rect(-corner, whole), clipped: false);
        Gpu.SkipRows(Scale * into.UnseenRows - (int)corner.Y);
        tiles.Draw(empty);
        DrawList.World.Draw(view, layers, DrawPart.Figures);
    }

    /// <summary>Makes room for the part of the picture that has figures.</summary>
    static void Fit(Vector2 size)
    {
        var (width, height) = (RoundUp(size.X), RoundUp(size.Y));
        if (layer != null)
        {
            wasted = 2 * width * height < layer.Width * layer.Height ? wasted + 1 : 0;
            if (wasted < Patience)
            {
                if (layer.Width >= width && layer.Height >= height)
                    return;
                (width, height) = (Math.Max(width, layer.Width), Math.Max(height, layer.Height));
            }
        }
        layer.DestroyNow();
        (layer, wasted) = (new Target(width, height) { Name = "figures in the world" }, 0);

        static int RoundUp(float pixels) => ((int)pixels + Step - 1) / Step * Step;
    }
}
