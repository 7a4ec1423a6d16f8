using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>Distances from the camera, and the marks of masks.</summary>
sealed class DepthTexture : Texture
{
    public DepthTexture(int width, int height) : base(width, height) => Filter = TextureFilter.Nearest;

    private protected override (InternalFormat, PixelFormat, PixelType) Format
        => (InternalFormat.Depth24Stencil8, PixelFormat.DepthStencil, PixelType.UnsignedInt248);
}
