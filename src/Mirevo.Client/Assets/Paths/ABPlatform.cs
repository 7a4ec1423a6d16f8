/*
 * Builds the paths and URLs of bundle folders from the platform that Initialize derives from
 * Device.System. Initialize has to run first, because the platform is an index into the name,
 * editor and prefix arrays. The GetStreaming methods point to the packaged files and the
 * GetPersistent methods to the persistent data folder, while CopyOrPackaged chooses between
 * download and package per file. GetAbMd5Name gives the stored name of a bundle.
 */
namespace Mirevo.Client.Assets;

/// <summary>Folders and file names of this platform's bundles.</summary>
[AutoCreateSingleton]
public class ABPlatform : Singleton<ABPlatform>
{
    /// <summary>
    /// The values index the three arrays below, so order and length must match. Unkown lies past
    /// their end and has no folder.
    /// </summary>
    public enum Platform
    {
        OSXEditor = 0,
        OSXPlayer = 1,
        WindowsPlayer = 2,
        WindowsEditor = 3,
        IphonePlayer = 4,
        Android = 5,
        Unkown = 6,
    }

    public const string IsDevelopeModeKey = "ABPlatformEditor_IsDevelopeMode";
    public const string IsMD5BundleModeKey = "ABPlatformEditor_IsMD5BundleMode";

    /// <summary>
    /// WindowsPlayer, which stands for all desktop systems, is index 2 and so reads the "Android"
    /// folders.
    /// </summary>
    public static readonly string[] PlatformNames = ["IOS", "IOS", "Android", "Android", "IOS", "Android"];
    public static readonly bool[] PlatformIsEditor = [true, false, false, true, false, false];
    public static readonly string[] PlatformPrefixs = ["file:///", "file:///", "file:///", "file:///", "file://", ""];

    /// <summary>
    /// Keyed by the name as given, so spellings that differ in case are separate entries.
    /// </summary>
    static readonly Dictionary<string, string> _abNameMd5Dict = [];

    /// <summary>
    /// Kept from the first call on; a later change of platform would not alter it.
    /// </summary>
    string? _baseRelPath;

    public Platform CurRuntimePlatform { get; private set; } = Platform.Unkown;

    string Folder => PlatformNames[(int)CurRuntimePlatform];

    public override void Initialize()
    {
        Log.Info($"IsDevelopeMode: {IsDevelopeMode()}");
        Log.Info($"IsMD5BundleMode: {IsMD5BundleMode()}");
        CurRuntimePlatform = RuntimePlatform_To_Plaform(Device.System);
    }

    /// <summary>Loads from loose files. Never in a released game.</summary>
    public bool IsDevelopeMode() => false;

    /// <summary>Bundles are stored under the MD5 of their names.</summary>
    public bool IsMD5BundleMode() => true;

    /// <summary>All desktop systems read the same package.</summary>
    public Platform RuntimePlatform_To_Plaform(string system) => system switch
    {
        "Windows" or "Linux" or "macOS" => Platform.WindowsPlayer,
        "iOS" => Platform.IphonePlayer,
        "Android" => Platform.Android,
        _ => Platform.Unkown,
    };

    /// <summary>Ignores case before the last dot.</summary>
    public static string GetAbMd5Name(string abName)
    {
        if (_abNameMd5Dict.TryGetValue(abName, out var known))
            return known;
        var dot = abName.LastIndexOf('.');
        // "UI/Main.ab" becomes the MD5 of "ui/main" followed by ".ab". A name without a dot is
        // hashed whole, with its case.
        return _abNameMd5Dict[abName] = dot < 0
            ? ABTool.GetMD5String(abName) : ABTool.GetMD5String(abName[..dot].ToLowerInvariant()) + abName[dot..];
    }

    /// <summary>Path of the bundles below the package or download folder.</summary>
    public string GetBaseRelativePath() => _baseRelPath ??= $"Assetbundles/{Folder}_Assetbundles/";

    public string GetBaseExternalRelativePath() => $"Assetbundles/{Folder}_Assetbundles_External/";

    /// <summary>The list of all bundles, named like its folder.</summary>
    public string GetAssetbundleManifestFile() => CopyOrPackaged(ManifestPath);

    /// <summary>The list of the bundles' contents.</summary>
    public string GetAssetbundleManifestJsonFile() => CopyOrPackaged(ManifestPath + ResUtility.DataSuffix);

    public string GetStreamingFile(Platform platform) =>
        $"{ContentFolder(platform)}/Assetbundles/{PlatformNames[(int)platform]}_Assetbundles/";

    public string GetStreamingUrl(Platform platform) => PlatformPrefixs[(int)platform] + GetStreamingFile(platform);

    public string GetStreamingFile_CurPlatform(string fileName) => GetStreamingFile(CurRuntimePlatform) + fileName;

    public string GetStreamingUrl_CurPlatform(string fileName) => GetStreamingUrl(CurRuntimePlatform) + fileName;

    /// <summary>
    /// The manifest is a file with the name of its folder, hence the name appears twice in the URL.
    /// </summary>
    public string GetAssetbundleManifestUrl() => GetStreamingUrl_CurPlatform($"{Folder}_Assetbundles");

    /// <summary>
    /// PathCombine leaves no separator at the end, so it is added for the callers that append a
    /// file name.
    /// </summary>
    public string GetPersistentFile(Platform platform) =>
        ABTool.PathCombine(Utility.PersistentDataPath, PlatformNames[(int)platform] + "_Assetbundles") + "/";

    public string GetPersistentUrl(Platform platform) => PlatformPrefixs[(int)platform] + GetPersistentFile(platform);

    public string GetPersistentFile_CurPlatform(string fileName) => GetPersistentFile(CurRuntimePlatform) + fileName;

    public string GetPersistentUrl_CurPlatform(string fileName) => GetPersistentUrl(CurRuntimePlatform) + fileName;

    string ManifestPath => $"{GetBaseRelativePath()}{Folder}_Assetbundles";

    /// <summary>Path of a file: the downloaded copy if copies are enabled, otherwise the packaged file.</summary>
    internal static string CopyOrPackaged(string path)
    {
        var copy = ResUtility.LocalizedDataPath + path;
        // The packaged path is returned without a check that the file exists.
        return ResUtility.LocalizeDataReadEnable && File.Exists(copy) ? copy : ResUtility.AbAppContentPath() + path;
    }

    /// <summary>
    /// Editor platforms use the parent of the streaming folder, players the folder itself.
    /// </summary>
    static string ContentFolder(Platform platform) =>
        PlatformIsEditor[(int)platform] ? ABTool.GetParentPath(Utility.StreamingAssetsPath) : Utility.StreamingAssetsPath;
}
