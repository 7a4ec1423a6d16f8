/*
 * Stores the level before it calls the hook, so overrides can read CurLevel; an unchanged level
 * calls it too.
 */
namespace Mirevo.Client.Render;

public abstract class RenderLevelObject : IRenderLevelObject
{
    public RenderLevel CurLevel { get; private set; } = RenderLevel.Unknown;

    public void SetRenderLevel(RenderLevel rLevel)
    {
        CurLevel = rLevel;
        OnRenderLevelChanged();
    }

    public virtual void Initialize() { }

    protected virtual void OnRenderLevelChanged() { }
}
