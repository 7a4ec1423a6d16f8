namespace Mirevo.ContentBuilder;

/// <summary>What windows need to know of a sprite before it is painted.</summary>
/// <param name="Size">In canvas units.</param>
/// <param name="Border">Left, top, right, bottom.</param>
readonly record struct SpriteInfo(string Bundle, Vector2 Size, Vector4 Border);
