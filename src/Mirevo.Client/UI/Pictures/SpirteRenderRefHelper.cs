namespace Mirevo.Client.UI;

/// <summary>Like its base class, for a sprite in the scene.</summary>
public class SpirteRenderRefHelper : ImageRefHelper
{
    SpriteRenderer? _render;

    protected override void OnResChange(Sprite? res)
    {
        if (_render == null)
            _render = Get<SpriteRenderer>();
        if (_render != null)
            _render.Sprite = res;
    }
}
