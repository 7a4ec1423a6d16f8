namespace Mirevo.Client.UI;

/// <summary>An entry in the list of atlases.</summary>
public class UIAtlas
{
    /// <summary>File name of its bundle without the extension.</summary>
    [System.Text.Json.Serialization.JsonIgnore] public string Name = "";

    public UIAtlasMode Mode;

    public string ABName = "";

    public List<string> Sprites = [];

    /// <summary>Number of references to all its pictures.</summary>
    public int RefCount;
}
