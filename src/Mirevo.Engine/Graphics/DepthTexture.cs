using Silk.NET.OpenGL;

namespace Mirevo.Engine;

/// <summary>Distances from the camera.</summary>
sealed class DepthTexture : Texture
{
    public DepthTexture(int width, int height) : base(width, height) => Filter = TextureFilter.Nearest;

    private protected override (InternalFormat, PixelFormat, PixelType) Format
        => (InternalFormat.DepthComponent24, PixelFormat.DepthComponent, PixelType.UnsignedInt);
}
