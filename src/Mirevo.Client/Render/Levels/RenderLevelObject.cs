namespace Mirevo.Client.Render;

/// <summary>One of the things that the graphics quality consists of.</summary>
public abstract class RenderLevelObject : IRenderLevelObject
{
    public RenderLevel CurLevel { get; private set; } = RenderLevel.Unknown;

    public void SetRenderLevel(RenderLevel rLevel)
    {
        CurLevel = rLevel;
        OnRenderLevelChanged();
    }

    protected abstract void OnRenderLevelChanged();
}
