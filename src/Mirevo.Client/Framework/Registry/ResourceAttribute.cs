namespace Mirevo.Client.Framework;

/// <summary>A family of classes with their resources in one folder, one file per name.</summary>
/// <param name="suffix">File extension, including the dot.</param>
public class ResourceAttribute(string folderName = "", string suffix = "", ResStorageType storegeType = ResStorageType.Resources)
    : TypeRegisterAttribute
{
    public string ResFolderName => folderName;

    public string Suffix => suffix;

    public ResStorageType StoregeType => storegeType;

    public string GetResFolderPath() => AppContext.BaseDirectory.TrimEnd('/', '\\') + storegeType switch
    {
        ResStorageType.Resources => "/Resources/",
        ResStorageType.StreamingAssets => "/StreamingAssets/",
        _ => "/",
    } + folderName;

    public string GetResPath(string resName) => $"{GetResFolderPath()}/{resName}{suffix}";
}
