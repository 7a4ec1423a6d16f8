namespace Mirevo.Client.Framework;

/// <summary>The same with sprites by name. It holds their atlas only while it is active.</summary>
/// <inheritdoc/>
public class SpriteAnimDynamic : FlipBook, IUIAtlasReference
{
    public string[] Sprites = [];

    Sprite?[]? _sprites;

    protected override Sprite?[]? Frames => _sprites;

    protected override void HookEnable() => _sprites = Array.ConvertAll(Sprites, name => UIAtlasManager.Instance.LoadSprite(name, this));

    /// <summary>What was not found was not taken either.</summary>
    protected override void HookDisable()
    {
        for (var i = 0; i < _sprites!.Length; i++)
            if (_sprites[i] is not null)
                UIAtlasManager.Instance.UnloadSprite(Sprites[i]);
        _sprites = null;
    }
}
