/*
 * Supplies FlipBook with its frames straight from an assigned sprite array.
 */
namespace Mirevo.Client.Framework;

/// <inheritdoc/>
public class SpriteAnim : FlipBook
{
    public Sprite?[] Sprites = [];

    protected override Sprite?[] Frames => Sprites;
}
