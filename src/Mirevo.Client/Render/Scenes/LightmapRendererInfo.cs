namespace Mirevo.Client.Render;

/// <summary>Where the light of one part of a scene is.</summary>
[Authored]
public class LightmapRendererInfo
{
    public Renderer Renderer;
    public Vector4 UVOffsetScale = new(1, 1, 0, 0);

    /// <summary>Among the pictures of its scene.</summary>
    public int MapIndex;

    /// <param name="first">Number of the scene's first picture.</param>
    public void Apply(int first)
    {
        if (Renderer is { IsDestroyed: false })
            (Renderer.LightmapIndex, Renderer.LightmapTransform) = (first + MapIndex, UVOffsetScale);
    }
}
