namespace Mirevo.Engine;

/// <summary>
/// A glyph drawn beforehand. Places and sizes in pixels of <see cref="GlyphStore.Resolution"/>, Y down from the base line.
/// </summary>
/// <param name="Field">Top row first.</param>
sealed record BakedGlyph(float Advance, int Left, int Top, int Width, int Height, byte[] Field);
