namespace Mirevo.Client.Framework;

/// <summary>What an image shows for each option; several of them change together.</summary>
[Authored]
public class ImageSpriteOption
{
    public Image Img = null!;

    public Sprite?[] Options = [];
}
