namespace Mirevo.Engine;

/// <summary>Meshes of sprites. Texture areas are left, bottom, right and top.</summary>
static class ImageMesh
{
    /// <summary>Where a sliced sprite is cut along one side of the control, and along the texture.</summary>
    readonly record struct Cut(float Place, float Uv);

    public static void Add(VertexList mesh, Rect area, Vector4 uv, ByteColor color)
        => mesh.AddQuad(area.Min, area.Max, color, new Vector2(uv.X, uv.Y), new Vector2(uv.Z, uv.W));

    /// <summary>The largest area of a sprite's proportions inside another one; the pivot decides where the free space goes.</summary>
    public static Rect KeepAspect(Rect area, Vector2 size, Vector2 pivot)
    {
        if (size.X <= 0 || size.Y <= 0 || area.Width <= 0 || area.Height <= 0)
            return area;
        if (size.X / size.Y > area.Width / area.Height)
        {
            var height = area.Width * size.Y / size.X;
            return area with { Y = area.Y + (area.Height - height) * pivot.Y, Height = height };
        }
        var width = area.Height * size.X / size.Y;
        return area with { X = area.X + (area.Width - width) * pivot.X, Width = width };
    }

    /// <summary>The largest part of a sprite with the proportions of an area, as texture coordinates.</summary>
    public static Vector4 Middle(Sprite sprite, Vector2 area)
    {
        var part = KeepAspect(new Rect(0, 0, sprite.Size.X, sprite.Size.Y), area, new Vector2(.5f));
        var (uv, size) = (sprite.OuterUv, sprite.Size);
        return new Vector4(
            float.Lerp(uv.X, uv.Z, part.X / size.X), float.Lerp(uv.Y, uv.W, part.Y / size.Y),
            float.Lerp(uv.X, uv.Z, part.Right / size.X), float.Lerp(uv.Y, uv.W, part.Top / size.Y));
    }

    /// <summary>Borders as drawn: smaller in proportion where only part of the control is drawn or where both do not fit.</summary>
    /// <param name="full">Size of the whole control.</param>
    public static Vector4 FitBorder(Vector4 border, Vector2 area, Vector2 full)
    {
        var (x, y) = (Share(border.X + border.Z, area.X, full.X), Share(border.Y + border.W, area.Y, full.Y));
        return border * new Vector4(x, y, x, y);

        static float Share(float both, float room, float whole)
        {
            var share = whole != 0 ? room / whole : 1;
            return both * share > room && both != 0 ? room / both : share;
        }
    }

    public static void AddSliced(VertexList mesh, Rect area, Vector2 full, Sprite sprite, bool fillCenter, ByteColor color)
    {
        var border = FitBorder(sprite.Border, area.Size, full);
        var (outer, inner) = (sprite.OuterUv, sprite.InnerUv);
        var columns = Cuts([new(area.X, outer.X), new(area.X + border.X, inner.X), new(area.Right - border.Z, inner.Z),
            new(area.Right, outer.Z)], IsOwn(area.Width, sprite.Size.X));
        var rows = Cuts([new(area.Y, outer.Y), new(area.Y + border.Y, inner.Y), new(area.Top - border.W, inner.W), new(area.Top, outer.W)],
            IsOwn(area.Height, sprite.Size.Y));
        for (var column = 0; column + 1 < columns.Length; column++)
        for (var row = 0; row + 1 < rows.Length; row++)
        {
            var (min, max) =
                (new Vector2(columns[column].Place, rows[row].Place), new Vector2(columns[column + 1].Place, rows[row + 1].Place));
            var isCenter = (column, row, columns.Length, rows.Length) == (1, 1, 4, 4);
            if (isCenter && !fillCenter || max.X <= min.X || max.Y <= min.Y)
                continue;
            mesh.AddQuad(min, max, color, new Vector2(columns[column].Uv, rows[row].Uv),
                new Vector2(columns[column + 1].Uv, rows[row + 1].Uv));
        }

        bool IsOwn(float length, float own) => fillCenter && MathF.Abs(length - own) < .5f;
    }

    /// <summary>
    /// At the sprite's own length nothing is stretched, and without room for a middle all is squeezed: then there is nothing to cut.
    /// </summary>
    static ReadOnlySpan<Cut> Cuts(Span<Cut> all, bool isOwnLength)
    {
        if (all[2].Place > all[1].Place && !isOwnLength)
            return all;
        all[1] = all[3];
        return all[..2];
    }

    /// <summary>Which point of the texture lies at a point of the control.</summary>
    public static Vector2 UvAt(Vector2 point, Rect area, Sprite sprite, bool isSliced)
    {
        var (outer, inner) = (sprite.OuterUv, sprite.InnerUv);
        var border = isSliced ? FitBorder(sprite.Border, area.Size, area.Size) : default;
        return new Vector2(
            Along(point.X - area.X, area.Width, border.X, border.Z, outer.X, inner.X, inner.Z, outer.Z),
            Along(point.Y - area.Y, area.Height, border.Y, border.W, outer.Y, inner.Y, inner.W, outer.W));

        static float Along(float at, float size, float before, float after, float from, float innerFrom, float innerTo, float to)
        {
            if (before + after <= 0)
                return float.Lerp(from, to, at / size);
            if (at < before)
                return float.Lerp(from, innerFrom, at / before);
            if (at > size - after)
                return float.Lerp(to, innerTo, (size - at) / after);
            return float.Lerp(innerFrom, innerTo, (at - before) / (size - before - after));
        }
    }
}
