namespace Mirevo.Engine;

/// <summary>
/// Draws figures in twice the size of the picture and shrinks them into it: four samples for each pixel, with colour and depth.
/// All cameras share the layer, as none needs it longer than it draws.
/// </summary>
static class FigureLayer
{
    const int Scale = 2;

    /// <summary>Pixels that are drawn together. A board full of figures has more: it is drawn in strips, one after the other.</summary>
    const int Most = 1 << 20;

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
        var seen = tiles.Around.Clipped(new Rect(0, into.UnseenRows, into.Width, into.Height));
        if (seen.Width <= 0 || seen.Height <= 0)
            return true;
        var count = (int)MathF.Ceiling(seen.Width * seen.Height * Scale * Scale / Most);
        var rows = MathF.Ceiling(seen.Height / count);
        var strip = new Rect(seen.X, seen.Y, seen.Width, rows);
        if (isLate && room.WouldGrow(strip.Size * Scale))
        {
            room.Fit(strip.Size * Scale);
            return false;
        }
        if (room.Current is { } layer && !layer.TakeMemory())
            return false;
        for (; strip.Y < seen.Top; strip = strip with { Y = strip.Y + rows })
            DrawStrip(view, layers, into, strip);
        Gpu.Unclip();
        return true;
    }

    public static void FreeUnused() => room.FreeUnused();

    static void Free()
    {
        room.Free();
        figures.Clear();
    }

    static void DrawStrip(DrawView view, int layers, Target into, Rect strip)
    {
        var layer = room.Fit(strip.Size * Scale);
        var size = new Vector2(layer.Width, layer.Height);
        var (whole, corner) = (new Vector2(into.Width, into.Height) * Scale, strip.Min * Scale);
        copy.Values.Set(picture, layer);
        copy.Values.Set(depths, layer.Depth);
        copy.Values.Set(place, new Vector4(whole / size, -corner.X / size.X, -corner.Y / size.Y));
        Target.Use(layer);
        Gpu.SetArea(new Rect(-corner, whole), clipped: false);
        Gpu.Clip(new Rect(Vector2.Zero, strip.Size * Scale));
        tiles.Draw(empty);
        DrawList.World.Draw(view, layers, DrawPart.Figures);
        Target.Use(into);
        Gpu.SetArea(new Rect(0, 0, into.Width, into.Height), clipped: false);
        Gpu.Clip(strip);
        tiles.Draw(copy);
    }
}
