namespace Mirevo.Engine;

/// <summary>Makes letters fatter by moving the edge that is cut out of their distance field.</summary>
static class GlyphRim
{
    /// <param name="glyphs">Six vertices for each letter, as <see cref="VertexList.ToTriangles"/> gives them.</param>
    /// <param name="width">In units of the control; what the distance field does not reach is left out.</param>
    public static void Widen(Span<UiVertex> glyphs, float width)
    {
        for (var i = 0; i + 6 <= glyphs.Length; i += 6)
        {
            var glyph = glyphs.Slice(i, 6);
            var (across, down) = (glyph[1].Position - glyph[0].Position, glyph[4].Position - glyph[0].Position);
            var (uvAcross, uvDown) = (glyph[1].Uv0 - glyph[0].Uv0, glyph[4].Uv0 - glyph[0].Uv0);
            var (size, height) = (across.Length(), down.Length());
            if (size < 1e-4f || height < 1e-4f)
                continue;

            var pixelsPerUnit = uvAcross.Length() * SpritePages.Side / size;
            var reach = Math.Min(width, (DistanceField.Reach - 1) / pixelsPerUnit);
            var edge = (byte)Math.Clamp(128 - reach * pixelsPerUnit * 127 / DistanceField.Reach, 8, 128);
            (across, uvAcross) = (across * (reach / size), uvAcross * (reach / size));
            (down, uvDown) = (down * (reach / height), uvDown * (reach / height));
            Move(ref glyph[0], -1, -1);
            Move(ref glyph[1], 1, -1);
            Move(ref glyph[2], 1, 1);
            Move(ref glyph[3], 1, 1);
            Move(ref glyph[4], -1, 1);
            Move(ref glyph[5], -1, -1);

            void Move(ref UiVertex corner, int right, int below)
            {
                corner.Position += across * right + down * below;
                corner.Uv0 += uvAcross * right + uvDown * below;
                corner.Ink = corner.Ink with { Edge = edge };
            }
        }
    }
}
