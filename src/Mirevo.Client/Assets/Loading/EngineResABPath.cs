namespace Mirevo.Client.Assets;

/// <summary>Where a resource key leads.</summary>
public class EngineResABPath
{
    /// <summary>The key after mapping.</summary>
    public string ResName = "";
    public string ABName = "";
    public string AssetName = "";

    public void Clear() => ResName = ABName = AssetName = "";
}
