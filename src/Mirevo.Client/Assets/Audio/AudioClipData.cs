namespace Mirevo.Client.Assets;

[Authored]
public class AudioClipData
{
    /// <summary>Name used by callers.</summary>
    public string AudioClipPath = "";
    public float Volume = 1;
}
