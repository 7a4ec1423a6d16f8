namespace Mirevo.Client.UI;

/// <summary>A loaded picture with its reference count.</summary>
public class ResHandle(string name, UIAtlas atlas, Sprite sp)
{
    public readonly string Name = name;
    public readonly Sprite sp = sp;
    public readonly UIAtlas atlas = atlas;

    public int RefCount { get; private set; }

    /// <summary>Only pictures stored outside the atlas pages have their own texture.</summary>
    public Texture? tex => sp.Texture;

    public void IncRef()
    {
        RefCount++;
        atlas.RefCount++;
    }

    public void DecRef()
    {
        RefCount--;
        atlas.RefCount--;
    }
}
