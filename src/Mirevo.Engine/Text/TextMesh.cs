namespace Mirevo.Engine;

/// <summary>Turns arranged letters into quads.</summary>
static class TextMesh
{
    const float Slant = .2f;

    /// <summary>
    /// Adds four vertices for each character of the text: upper left, upper right, lower right, lower left. Modifiers count on it,
    /// so tags and breaks have empty quads, and spaces quads without height.
    /// </summary>
    /// <param name="unit">Size of a unit of the screen, for soft edges.</param>
    public static void Add(VertexList mesh, TextLayout layout, Rect area, Align align, VerticalOverflow overflow, float unit = 1)
    {
        var free = area.Height - layout.Size.Y;
        var top = area.Top - free * align.Share(Axis.Vertical);
        foreach (var line in layout.Lines)
        {
            var left = area.X + (area.Width - line.Width) * align.Share(Axis.Horizontal);
            var isCut = overflow == VerticalOverflow.Truncate && line.Top > 0 && line.Top + line.Height > area.Height + .5f;
            for (var i = line.First; i < line.End; i++)
                AddLetter(mesh, layout.Letters[i], new Vector2(left, top - line.Baseline), isCut, unit);
        }
    }

    static void AddLetter(VertexList mesh, in Letter letter, Vector2 line, bool isCut, float unit)
    {
        var pen = line + new Vector2(letter.X, 0);
        if (isCut || letter.Kind != LetterKind.Ink || letter.Glyph is not { IsEmpty: false } glyph)
        {
            var width = !isCut && letter.Kind is LetterKind.Space or LetterKind.Ink ? letter.Advance : 0;
            AddQuad(mesh, pen, pen + new Vector2(width, 0), 0, default, letter.Color, new Ink(0, Ink.Plain));
            return;
        }
        var rim = Math.Min(unit, (DistanceField.Reach - 1f) / GlyphStore.Resolution * letter.Size); // room for the soft edge
        var uvRim = rim / letter.Size * GlyphStore.Resolution / SpritePages.Side;
        var (min, max) = (pen + glyph.Area.Min * letter.Size - new Vector2(rim), pen + glyph.Area.Max * letter.Size + new Vector2(rim));
        var slant = (letter.Style & FontStyle.Italic) != 0 ? Slant : 0;
        AddQuad(mesh, min, max, slant, glyph.Uv + new Vector4(-uvRim, -uvRim, uvRim, uvRim), letter.Color, glyph.Ink, line.Y);
    }

    static void AddQuad(VertexList mesh, Vector2 min, Vector2 max, float slant, Vector4 uv, ByteColor color, Ink ink, float baseline = 0)
    {
        mesh.Ink = ink;
        var (upper, lower) = ((max.Y - baseline) * slant, (min.Y - baseline) * slant);
        mesh.Add(new Vector3(min.X + upper, max.Y, 0), color, new Vector2(uv.X, uv.W));
        mesh.Add(new Vector3(max.X + upper, max.Y, 0), color, new Vector2(uv.Z, uv.W));
        mesh.Add(new Vector3(max.X + lower, min.Y, 0), color, new Vector2(uv.Z, uv.Y));
        mesh.Add(new Vector3(min.X + lower, min.Y, 0), color, new Vector2(uv.X, uv.Y));
        mesh.CloseQuad();
    }
}
