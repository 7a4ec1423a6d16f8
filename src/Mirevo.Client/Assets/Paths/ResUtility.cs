namespace Mirevo.Client.Assets;

/// <summary>Finds and reads packaged and downloaded data. If copies are enabled, downloaded files replace packaged ones.</summary>
public static class ResUtility
{
    public const string FilesName = "files.txt";
    public const string ResVerName = "ResVer";
    public const string DataSuffix = ".bin";
    public const string AssetDir = "StreamingAssets";
    /// <summary>Folder on the content network.</summary>
    public const string CdnResDir = "VerRes";
    public const string ImageSaveDir = "ADSImage";
    /// <summary>The platform's name in download paths.</summary>
    public const string osStr = "android";

    /// <summary>Raised when the country changes, to reload its tables.</summary>
    public static readonly Signal CfgUpdateCallback = new();

    /// <summary>Raised when files have changed, to reload everything.</summary>
    public static readonly Signal ResUpdateCallback = new();

    static readonly FileList _package = new(AppContentPath, isExact: false,
        static path => Log.Error($"The packaged file {path} is cut off and is ignored. Install the game again."));

    static readonly FileList _copies = new(static () => LocalizedDataPath, isExact: true, static path => CopyDamaged?.Invoke(path));

    /// <summary>Called with the path of a downloaded copy that isn't what it was. The packaged file is used in its place.</summary>
    public static Action<string>? CopyDamaged { get; set; }

    /// <summary>Enables downloaded copies. Off until they have been checked to match this version of the program.</summary>
    public static bool LocalizeDataReadEnable { get; set; }

    public static string DataPath => LocalizedDataPath;

    /// <summary>Folder of downloaded copies, with the same paths as in the package.</summary>
    public static string LocalizedDataPath => Utility.PersistentDataPath + "/GameData/";

    /// <summary>Folder for unfinished downloads.</summary>
    public static string ResDownloadTmpDataPath => Utility.PersistentDataPath + "/RDTmp/";

    public static string AppContentPath() => Utility.StreamingAssetsPath + "/";

    public static string AbAppContentPath() => AppContentPath();

    public static string LocalizelAppContentPath() => AppContentPath();

    public static void NotifyCfgUpdate() => CfgUpdateCallback.Invoke();

    public static void NotifyResUpdate() => ResUpdateCallback.Invoke();

    public static string? ReadText(string path, ResStorageType storage) => storage switch
    {
        ResStorageType.StreamingAssets => ReadAssetText(path),
        ResStorageType.Resources => ReadResourcesText(path),
        _ => "",
    };

    /// <summary>Reads a text built into the program, or its downloaded copy.</summary>
    public static string? ReadResourcesText(string path) =>
        ReadCopy(path + DataSuffix) is { } copy ? Decode(copy) : BuiltInContent.Load<TextAsset>(path)?.Text;

    public static byte[]? ReadResourcesBytes(string path) => ReadCopy(path + DataSuffix) ?? BuiltInContent.Load<TextAsset>(path)?.Bytes;

    /// <summary>Reads a packaged text, always with the extension ".bin".</summary>
    public static string? ReadAssetText(string path) => ReadAssestBytes(path) is { } bytes ? Decode(bytes) : null;

    /// <param name="bRepSuf">Replaces the extension with ".bin".</param>
    public static byte[]? ReadAssestBytes(string path, bool bRepSuf = true)
    {
        path = WithSuffix(path, bRepSuf);
        return ReadCopy(path) ?? _package.WholeOrNull(path, Utility.ReadStreamingAssetsBytes(path));
    }

    /// <summary>Reads only the downloaded copy, even if copies are disabled.</summary>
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

    /// <summary>Texts and tables are compared as they are read; this also finds bundles that were cut off.</summary>
    public static void CheckCopies() => _copies.CheckLengths();

    /// <summary>Takes a downloaded copy out of the list of resources, because it is another file now, or gone.</summary>
    public static void Unlist(string path)
    {
        var list = LocalizedDataPath + FilesName;
        var lines = Utility.SafeReadAllLines(list);
        var others = Array.FindAll(lines, line => !line.StartsWith(path + '|', StringComparison.Ordinal));
        if (others.Length < lines.Length)
            Utility.SafeWriteAllLines(list, others);
    }

    static byte[]? ReadCopy(string path) =>
        LocalizeDataReadEnable ? _copies.WholeOrNull(path, Utility.SafeReadAllBytes(LocalizedDataPath + path)) : null;

    static string CopyOf(string path, bool bRepSuf)
    {
        path = WithSuffix(path, bRepSuf);
        return path.StartsWith(LocalizedDataPath, StringComparison.Ordinal) ? path : LocalizedDataPath + path;
    }

    static string WithSuffix(string path, bool bRepSuf) => bRepSuf ? Utility.ReplaceSuffix(path, DataSuffix) : path;

    /// <summary>Skips the byte order mark that some editors add.</summary>
    static string Decode(byte[] bytes)
    {
        using var reader = new StreamReader(new MemoryStream(bytes));
        return reader.ReadToEnd();
    }
}
