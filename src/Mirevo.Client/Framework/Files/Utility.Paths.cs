namespace Mirevo.Client.Framework;

public static partial class Utility
{
    const string VersionFile = "Version.txt";

    static bool? _isFirstRun;

    /// <summary>Where the client keeps its files.</summary>
    public static string PersistentDataPath => Device.DataFolder;

    /// <summary>For files that can be deleted at any time.</summary>
    public static string CachePath => PersistentDataPath + "/Cache";

    /// <summary>The memory card. There is none here.</summary>
    public static string ExternalRootPath => "";

    /// <summary>The files that come with the program.</summary>
    public static string StreamingAssetsPath { get; internal set; } = Path.Combine(AppContext.BaseDirectory, "StreamingAssets");

    /// <summary>Whether this version of the program has been started before. That is marked by a file with the version's name.</summary>
    public static bool IsFirstRun
    {
        get => _isFirstRun ??= SearchPersistentText(VersionFile) is { Length: > 0 } text && text == AppUtil.GetAppVersionFull();
        set
        {
            if (_isFirstRun == value)
                return;
            _isFirstRun = value;
            if (value)
                SavePersistentText(VersionFile, AppUtil.GetAppVersionFull());
            else
                DeletePersistentFile(VersionFile);
        }
    }

    /// <summary>Never null.</summary>
    public static string SearchPersistentText(string fileName) => SafeReadAllText(Persistent(fileName)) ?? "";

    public static string[] SearchPersistentLines(string fileName) => SafeReadAllLines(Persistent(fileName));

    /// <summary>Never null.</summary>
    public static byte[] SearchPersistentBytes(string fileName) => SafeReadAllBytes(Persistent(fileName)) ?? EmptyArray<byte>.Get;

    public static void SavePersistentText(string fileName, string? text) => SafeWriteAllText(Persistent(fileName), text);

    public static void SavePersistentText(string fileName, IEnumerable<string> texts) => SafeWriteAllLines(Persistent(fileName), texts);

    public static void SavePersistentBytes(string fileName, byte[] bytes) => SafeWriteAllBytes(Persistent(fileName), bytes);

    public static void DeletePersistentFile(string fileName) => SafeDeleteFile(Persistent(fileName));

    /// <summary>Reads a file that comes with the program. Null if it doesn't exist.</summary>
    public static byte[]? ReadStreamingAssetsBytes(string path) => SafeReadAllBytes(Packaged(path));

    public static string? ReadStreamingAssetsText(string path) => SafeReadAllText(Packaged(path));

    public static bool CheckStreamingAssetsFileExist(string path) => File.Exists(Packaged(path));

    /// <summary>Like <see cref="ReadStreamingAssetsBytes"/>, without blocking.</summary>
    public static WebRequest ReadStreamingAssetsWww(string path) => WebRequest.Get(Packaged(path)).Send();

    static string Persistent(string fileName) => $"{PersistentDataPath}/{fileName}";

    static string Packaged(string path) => $"{StreamingAssetsPath}/{path}";
}
