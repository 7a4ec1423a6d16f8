namespace Mirevo.Client.Render;

/// <summary>Follows the graphics quality once it is known to <see cref="RenderLevelManager"/>.</summary>
public interface IRenderLevelObject
{
    void SetRenderLevel(RenderLevel rLevel);
}
