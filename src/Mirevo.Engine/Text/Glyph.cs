namespace Mirevo.Engine;

/// <summary>A character of a font as it lies on a page, measured for a font size of 1.</summary>
/// <param name="Advance">How far the pen moves.</param>
/// <param name="Area">The ink, relative to the pen on the base line. Empty for spaces.</param>
/// <param name="Uv">The same area on the page: left, bottom, right, top.</param>
sealed record Glyph(float Advance, Rect Area, Vector4 Uv, Ink Ink)
{
    public bool IsEmpty => Area.Width <= 0;
}
