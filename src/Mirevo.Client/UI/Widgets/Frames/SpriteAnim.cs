/*
 * Hands FlipBook its public array as the frames, without a loading step.
 */
namespace Mirevo.Client.UI;

/// <inheritdoc/>
public class SpriteAnim : FlipBook
{
    public Sprite?[] Sprites = [];

    protected override Sprite?[] Frames => Sprites;
}
