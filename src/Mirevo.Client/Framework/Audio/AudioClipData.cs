namespace Mirevo.Client.Framework;

[Authored]
public class AudioClipData
{
    /// <summary>The name by which callers ask for it.</summary>
    public string AudioClipPath = "";
    public float Volume = 1;
}
