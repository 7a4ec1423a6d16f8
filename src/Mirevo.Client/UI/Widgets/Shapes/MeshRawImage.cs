/*
 * Supplies the raw image's UV rectangle as picture bounds, or zeros without a texture.
 */
namespace Mirevo.Client.UI;

/// <inheritdoc/>
public class MeshRawImage : MeshShape
{
    protected override Vector4 PictureUv =>
        Graphic is RawImage { Texture: not null, UvRect: var uv } ? new Vector4(uv.X, uv.Y, uv.Right, uv.Top) : default;
}
