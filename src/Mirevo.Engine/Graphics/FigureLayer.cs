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

    static readonly PropertyId _picture = "_MainTex", _depths = "_DepthTex", _place = "_Place";
    static readonly Material _empty = new(ShaderList.Emptied), _copy = new(ShaderList.Shrunk);
    static readonly PictureTiles _tiles = new();
    static readonly List<SkinRenderer> _figures = [];
    static readonly RoomyTarget _room = new("figures in the world");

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
        _figures.Clear();
        DrawList.World.FindFigures(view, layers, _figures);
        FigureTiles.Find(view, _figures, _tiles);
        if (_tiles.IsEmpty)
            return true;
        var seen = _tiles.Around.Clipped(new Rect(0, into.UnseenRows, into.Width, into.Height));
        if (seen.Width <= 0 || seen.Height <= 0)
            return true;
        var count = (int)MathF.Ceiling(seen.Width * seen.Height * Scale * Scale / Most);
        var rows = MathF.Ceiling(seen.Height / count);
        var strip = new Rect(seen.X, seen.Y, seen.Width, rows);
        if (isLate && _room.WouldGrow(strip.Size * Scale))
        {
            _room.Fit(strip.Size * Scale);
            return false;
        }
        if (_room.Current is { } layer && !layer.TakeMemory())
            return false;
        for (; strip.Y < seen.Top; strip = strip with { Y = strip.Y + rows })
            DrawStrip(view, layers, into, strip);
        Gpu.Unclip();
        return true;
    }

    public static void FreeUnused() => _room.FreeUnused();

    static void Free()
    {
        _room.Free();
        _figures.Clear();
    }

    static void DrawStrip(DrawView view, int layers, Target into, Rect strip)
    {
        var layer = _room.Fit(strip.Size * Scale);
        var size = new Vector2(layer.Width, layer.Height);
        var (whole, corner) = (new Vector2(into.Width, into.Height) * Scale, strip.Min * Scale);
        _copy.Values.Set(_picture, layer);
        _copy.Values.Set(_depths, layer.Depth);
        _copy.Values.Set(_place, new Vector4(whole / size, -corner.X / size.X, -corner.Y / size.Y));
        Target.Use(layer);
        Gpu.SetArea(new Rect(-corner, whole), clipped: false);
        Gpu.Clip(new Rect(Vector2.Zero, strip.Size * Scale));
        _tiles.Draw(_empty);
        DrawList.World.Draw(view, layers, DrawPart.Figures);
        Target.Use(into);
        Gpu.SetArea(new Rect(0, 0, into.Width, into.Height), clipped: false);
        Gpu.Clip(strip);
        _tiles.Draw(_copy);
    }
}
