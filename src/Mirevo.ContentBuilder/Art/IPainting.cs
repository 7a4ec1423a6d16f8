using SkiaSharp;

namespace Mirevo.ContentBuilder;

/// <summary>What a sprite is painted from.</summary>
interface IPainting : IDisposable
{
    /// <summary>In canvas units.</summary>
    Vector2 Size { get; }

    SKBitmap Paint(Vector2 size);
}
