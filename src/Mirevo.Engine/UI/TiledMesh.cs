namespace Mirevo.Engine;

/// <summary>Repeats the middle of a sprite; the border runs once around it.</summary>
static class TiledMesh
{
    const int MostQuads = 16250;

    /// <summary>False when there were so many tiles that they had to be made larger.</summary>
    public static bool Add(VertexList mesh, Rect area, Vector2 full, Sprite sprite, bool fillCenter, ByteColor color)
    {
        var border = ImageMesh.FitBorder(sprite.Border, area.Size, full);
        var hasBorder = sprite.Border != default;
        if (!fillCenter && !hasBorder)
            return true;

        var inside = Rect.Between(area.Min + new Vector2(border.X, border.Y), area.Max - new Vector2(border.Z, border.W));
        var tile = sprite.Size - new Vector2(sprite.Border.X + sprite.Border.Z, sprite.Border.Y + sprite.Border.W);
        if (tile.X <= 0)
            tile.X = inside.Width;
        if (tile.Y <= 0)
            tile.Y = inside.Height;
        if (inside.Width <= 0 || inside.Height <= 0)
            return true;
        var (columns, rows) = (MathF.Ceiling(inside.Width / tile.X), MathF.Ceiling(inside.Height / tile.Y));
        var isWhole = columns * rows <= MostQuads;
        if (!isWhole)
        {
            var larger = MathF.Sqrt(columns * rows / MostQuads) * 1.01f;
            tile *= larger;
            (columns, rows) = (MathF.Ceiling(inside.Width / tile.X), MathF.Ceiling(inside.Height / tile.Y));
        }

        var (outer, inner) = (sprite.OuterUv, sprite.InnerUv);
        for (var row = 0; row < rows; row++)
        {
            var (y, height) = (inside.Y + row * tile.Y, Math.Min(tile.Y, inside.Top - inside.Y - row * tile.Y));
            var v = float.Lerp(inner.Y, inner.W, height / tile.Y);
            for (var column = 0; column < columns && fillCenter; column++)
                AddTile(column, y, height, inner.Y, v);
            if (border.X > 0)
                Quad(area.X, y, inside.X, y + height, outer.X, inner.Y, inner.X, v);
            if (border.Z > 0)
                Quad(inside.Right, y, area.Right, y + height, inner.Z, inner.Y, outer.Z, v);
        }
        for (var column = 0; column < columns && hasBorder; column++)
        {
            if (border.Y > 0)
                AddTile(column, area.Y, border.Y, outer.Y, inner.Y);
            if (border.W > 0)
                AddTile(column, inside.Top, border.W, inner.W, outer.W);
        }
        if (border.X > 0 && border.Y > 0)
            Quad(area.X, area.Y, inside.X, inside.Y, outer.X, outer.Y, inner.X, inner.Y);
        if (border.Z > 0 && border.Y > 0)
            Quad(inside.Right, area.Y, area.Right, inside.Y, inner.Z, outer.Y, outer.Z, inner.Y);
        if (border.X > 0 && border.W > 0)
            Quad(area.X, inside.Top, inside.X, area.Top, outer.X, inner.W, inner.X, outer.W);
        if (border.Z > 0 && border.W > 0)
            Quad(inside.Right, inside.Top, area.Right, area.Top, inner.Z, inner.W, outer.Z, outer.W);
        return isWhole;

        void AddTile(int column, float y, float height, float vFrom, float vTo)
        {
            var (x, width) = (inside.X + column * tile.X, Math.Min(tile.X, inside.Width - column * tile.X));
            Quad(x, y, x + width, y + height, inner.X, vFrom, float.Lerp(inner.X, inner.Z, width / tile.X), vTo);
        }

        void Quad(float left, float bottom, float right, float top, float uFrom, float vFrom, float uTo, float vTo)
            => mesh.AddQuad(new Vector2(left, bottom), new Vector2(right, top), color, new Vector2(uFrom, vFrom), new Vector2(uTo, vTo));
    }
}
