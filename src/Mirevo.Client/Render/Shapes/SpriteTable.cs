namespace Mirevo.Client.Render;

/// <summary>Sprites that are asked for by name.</summary>
[Authored]
public class SpriteTable
{
    public Sprite?[] Sprites = [];

    Dictionary<string, Sprite>? _spriteTable;

    /// <summary>To be called after changes. Of two with one name the later one counts.</summary>
    public void RebuildTable()
    {
        _spriteTable = [];
        foreach (var sprite in Sprites)
            if (sprite != null)
                _spriteTable[sprite.Name] = sprite;
    }

    public Sprite? GetSprite(string name)
    {
        if (_spriteTable == null)
            RebuildTable();
        return _spriteTable!.GetValueOrDefault(name);
    }
}
