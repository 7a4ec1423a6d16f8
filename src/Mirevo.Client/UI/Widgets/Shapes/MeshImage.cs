namespace Mirevo.Client.UI;

/// <inheritdoc/>
public class MeshImage : MeshShape
{
    protected override Vector4 PictureUv => Graphic is Image { ActiveSprite: { } sprite } ? sprite.InnerUv : default;
}
