namespace Mirevo.Client.UI;

/// <summary>The sprites of an image for each option. Several images can switch together.</summary>
[Authored]
public class ImageSpriteOption
{
    public Image Img = null!;

    public Sprite?[] Options = [];
}
