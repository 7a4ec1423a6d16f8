namespace Mirevo.Client.Assets;

/// <summary>The location that a resource key refers to.</summary>
public class EngineResABPath
{
    /// <summary>The key after mapping.</summary>
    public string ResName = "";
    public string ABName = "";
    public string AssetName = "";

    public void Clear() => ResName = ABName = AssetName = "";
}
