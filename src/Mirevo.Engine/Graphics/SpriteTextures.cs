using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>Sprites as textures of their own, for meshes that show one: those on a page are cut out once.</summary>
public static class SpriteTextures
{
    static readonly ConditionalWeakTable<Sprite, Texture> _cut = [];

    /// <summary>The whole of it is the sprite.</summary>
    public static Texture? Of(Sprite? sprite)
    {
        if (sprite is not { IsDestroyed: false })
            return null;
        if (sprite.Texture != null || sprite.Picture == null)
            return sprite.Texture;
        return _cut.GetValue(sprite, static sprite =>
        {
            var area = sprite.Area;
            return new Texture(sprite.Picture!.Unpack().Part((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height), sprite.Name);
        });
    }
}
