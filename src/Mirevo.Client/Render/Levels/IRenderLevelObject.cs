namespace Mirevo.Client.Render;

/// <summary>Follows the player's choice of graphics quality.</summary>
public interface IRenderLevelObject
{
    void SetRenderLevel(RenderLevel rLevel);
}
