namespace Mirevo.Client.Assets;

/// <summary>Registers classes whose data are files in a folder of their own, each named like what it describes.</summary>
/// <param name="suffix">With its dot.</param>
[AttributeUsage(AttributeTargets.Class)]
public class ResourceAttribute(string folderName, string suffix, ResStorageType storegeType) : TypeRegisterAttribute
{
    public string ResFolderName => folderName;

    public string Suffix => suffix;

    public ResStorageType StoregeType => storegeType;

    public string GetResFolderPath() => ABTool.GetParentPath(Utility.StreamingAssetsPath) + StoregeType switch
    {
        ResStorageType.Resources => "/Resources/",
        ResStorageType.StreamingAssets => $"/{ResUtility.AssetDir}/",
        _ => "/",
    } + ResFolderName;

    public string GetResPath(string resName) => $"{GetResFolderPath()}/{resName}{Suffix}";
}
