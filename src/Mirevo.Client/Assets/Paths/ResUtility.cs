namespace Mirevo.Client.Assets;

/// <summary>Where packaged and downloaded data lie. A downloaded copy wins over the packaged one while reading of copies is enabled.</summary>
public static class ResUtility
{
    public const string FilesName = "files.txt";
    public const string ResVerName = "ResVer";
    public const string DataSuffix = ".bin";
    public const string AssetDir = "StreamingAssets";
    /// <summary>On the content network.</summary>
    public const string CdnResDir = "VerRes";
    public const string ImageSaveDir = "ADSImage";
    /// <summary>The platform's name in download paths.</summary>
    public const string osStr = "android";

    /// <summary>Another country: its tables are read anew.</summary>
    public static Action? CfgUpdateCallback;

    /// <summary>Other files: everything that was read is read anew.</summary>
    public static Action? ResUpdateCallback;

    /// <summary>Downloaded copies are used. Off until they are known to fit this version of the program.</summary>
    public static bool LocalizeDataReadEnable { get; set; }

    public static string DataPath => LocalizedDataPath;

    /// <summary>A downloaded copy lies here under the path that it has in the package.</summary>
    public static string LocalizedDataPath => Utility.PersistentDataPath + "/GameData/";

    /// <summary>For files on their way.</summary>
    public static string ResDownloadTmpDataPath => Utility.PersistentDataPath + "/RDTmp/";

    public static string AppContentPath() => Utility.StreamingAssetsPath + "/";

    public static string AbAppContentPath() => AppContentPath();

    public static string LocalizelAppContentPath() => AppContentPath();

    public static void NotifyCfgUpdate() => CfgUpdateCallback?.Invoke();

    public static void NotifyResUpdate() => ResUpdateCallback?.Invoke();

    public static string? ReadText(string path, ResStorageType storage) => storage switch
    {
        ResStorageType.StreamingAssets => ReadAssetText(path),
        ResStorageType.Resources => ReadResourcesText(path),
        _ => "",
    };

    /// <summary>A text that is built into the program, or its downloaded copy.</summary>
    public static string? ReadResourcesText(string path) =>
        ReadCopy(path + DataSuffix) is { } copy ? Decode(copy) : BuiltInContent.Load<TextAsset>(path)?.Text;

    public static byte[]? ReadResourcesBytes(string path) => ReadCopy(path + DataSuffix) ?? BuiltInContent.Load<TextAsset>(path)?.Bytes;

    /// <summary>A text of the package; its suffix is always ".bin".</summary>
    public static string? ReadAssetText(string path) => ReadAssestBytes(path) is { } bytes ? Decode(bytes) : null;

    /// <param name="bRepSuf">Takes ".bin" for the suffix.</param>
    public static byte[]? ReadAssestBytes(string path, bool bRepSuf = true)
    {
        path = WithSuffix(path, bRepSuf);
        return ReadCopy(path) ?? PackageList.WholeOrNull(path, Utility.ReadStreamingAssetsBytes(path));
    }

    /// <summary>The downloaded copy only, whether copies are enabled or not.</summary>
    public static byte[]? ReadAssestBytesExt(string path, bool bRepSuf) => Utility.SafeReadAllBytes(CopyOf(path, bRepSuf));

    public static bool Exists(string path, bool bRepSuf) => File.Exists(CopyOf(path, bRepSuf));

    /// <summary>A downloaded picture.</summary>
    public static Texture? GetTexture(string localPath) =>
        ReadAssestBytesExt(localPath, false) is { Length: > 0 } bytes ? Texture.Load(bytes, localPath) : null;

    /// <returns>Lower case.</returns>
    public static string md5file(string filepath)
    {
        try
        {
            using var file = File.OpenRead(filepath);
            return Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(file));
        }
        catch (Exception exception)
        {
            throw new IOException("md5file() fail, error:" + exception.Message, exception);
        }
    }

    static byte[]? ReadCopy(string path) => LocalizeDataReadEnable ? Utility.SafeReadAllBytes(LocalizedDataPath + path) : null;

    static string CopyOf(string path, bool bRepSuf)
    {
        path = WithSuffix(path, bRepSuf);
        return path.StartsWith(LocalizedDataPath, StringComparison.Ordinal) ? path : LocalizedDataPath + path;
    }

    static string WithSuffix(string path, bool bRepSuf) => bRepSuf ? Utility.ReplaceSuffix(path, DataSuffix) : path;

    /// <summary>Skips the mark that some editors put first.</summary>
    static string Decode(byte[] bytes)
    {
        using var reader = new StreamReader(new MemoryStream(bytes));
        return reader.ReadToEnd();
    }
}
