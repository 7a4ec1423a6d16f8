namespace Mirevo.Client.UI;

/// <summary>A flip book with sprites by name. Only keeps their atlas loaded while active.</summary>
/// <inheritdoc/>
public class SpriteAnimDynamic : FlipBook, IUIAtlasReference
{
    public string[] Sprites = [];

    Sprite?[]? _sprites;

    protected override Sprite?[]? Frames => _sprites;

    protected override void HookEnable() => _sprites = Array.ConvertAll(Sprites, name => UIAtlasManager.Instance.LoadSprite(name, this));

    /// <summary>Only releases sprites that were found.</summary>
    protected override void HookDisable()
    {
        for (var i = 0; i < _sprites!.Length; i++)
            if (_sprites[i] is not null)
                UIAtlasManager.Instance.UnloadSprite(Sprites[i]);
        _sprites = null;
    }
}
