namespace Mirevo.Client.Assets;

/// <summary>The file beside the manifest that tells what all bundles hold.</summary>
[Serializable]
public class AllAbEntryInfo
{
    public List<AbEntryInfo> Abs = [];
}
