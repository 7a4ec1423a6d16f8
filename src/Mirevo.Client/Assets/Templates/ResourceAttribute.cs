namespace Mirevo.Client.Assets;

/// <summary>Registers classes whose data is stored in a folder with one file per entry.</summary>
/// <param name="suffix">File extension, including the dot.</param>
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
