namespace Mirevo.Client.Assets;

/// <summary>The file next to the manifest that lists the contents of all bundles.</summary>
[Serializable]
public class AllAbEntryInfo
{
    public List<AbEntryInfo> Abs = [];
}
