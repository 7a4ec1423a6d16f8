namespace Mirevo.Client.Framework;

/// <summary>What the list of atlases says of one.</summary>
public class UIAtlas
{
    /// <summary>File name of its bundle without the ending.</summary>
    [System.Text.Json.Serialization.JsonIgnore] public string Name = "";

    public UIAtlasMode Mode;

    public string ABName = "";

    public List<string> Sprites = [];

    /// <summary>References held on all its pictures.</summary>
    public int RefCount;
}
