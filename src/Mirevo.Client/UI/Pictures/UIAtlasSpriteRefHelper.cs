/*
 * Supplies sprites from UIAtlasManager to the base class, which gives back by name each sprite it
 * obtained.
 */
namespace Mirevo.Client.UI;

/// <inheritdoc/>
public class UIAtlasSpriteRefHelper : AtlasRefHelper<Sprite>
{
    protected override Sprite? Take(string name) => UIAtlasManager.Instance.LoadSprite(name, this);

    protected override void GiveBack(string name) => UIAtlasManager.Instance.UnloadSprite(name);

    protected override bool Exists(string name) => UIAtlasManager.Instance.CheckHasSprite(name);
}
