/*
 * Supplies textures from UIAtlasManager to the base class, which calls GiveBack only if Take had
 * returned a texture.
 */
namespace Mirevo.Client.UI;

/// <inheritdoc/>
public class UIAtlasTextureRefHelper : AtlasRefHelper<Texture>
{
    protected override Texture? Take(string name) => UIAtlasManager.Instance.LoadTexture(name, this);

    protected override void GiveBack(string name) => UIAtlasManager.Instance.UnloadTexture(name);

    protected override bool Exists(string name) => UIAtlasManager.Instance.CheckHasTexture(name);
}
