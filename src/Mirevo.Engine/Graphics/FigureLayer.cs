namespace Mirevo.Engine;

/// <summary>
/// Draws figures in twice the size of the picture and shrinks them into it: four samples for each pixel, with colour and depth.
/// All cameras share the layer, as none needs it longer than it draws.
/// </summary>
static class FigureLayer
{
    const int Scale = 2;

    static readonly PropertyId picture = "_MainTex", depths = "_DepthTex", place = "_Place";
    static readonly Material empty = new(ShaderList.Emptied), copy = new(ShaderList.Shrunk);
    static readonly PictureTiles tiles = new();
    static readonly List<SkinRenderer> figures = [];
    static readonly RoomyTarget room = new("figures in the world");

    /// <param name="into">Has the scenery already.</param>
    /// <param name="isLate">This frame has taken memory already. If more is needed, it comes with the next frames.</param>
    /// <returns>False if it can't now: then figures have to be drawn like everything else.</returns>
    public static bool Draw(DrawView view, int layers, Target into, bool isLate)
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
        if (isLate && room.WouldGrow(tiles.Around.Size * Scale))
        {
            room.Fit(tiles.Around.Size * Scale);
            return false;
        }
        if (room.Current is { } layer && !layer.TakeMemory())
            return false;
        DrawLayer(view, layers, into);
        Target.Use(into);
        Gpu.SetArea(new Rect(0, 0, into.Width, into.Height), clipped: false);
        Gpu.SkipRows(into.UnseenRows);
        tiles.Draw(copy);
        return true;
    }

    public static void FreeUnused() => room.FreeUnused();

    static void Free()
    {
        room.Free();
        figures.Clear();
    }

    static void DrawLayer(DrawView view, int layers, Target into)
    {
        var part = tiles.Around;
        var layer = room.Fit(part.Size * Scale);
        var size = new Vector2(layer.Width, layer.Height);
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
}
