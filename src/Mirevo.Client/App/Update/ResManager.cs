namespace Mirevo.Client.App;

/// <summary>
/// Updates program and resources before the login, in four stages: merging earlier downloads, preparing a new
/// installation, updating the program, and updating the resources.
/// </summary>
[AutoCreateSingleton]
public partial class ResManager : ComponentSingleton<ResManager>
{
    /// <summary>Unknown version.</summary>
    public const string EmptyResVer = "0.0";
    /// <summary>Resource version of the package.</summary>
    public const string StartResVer = "1.0";

    Action<long, long, bool>? _extractCallback;
    Action<eResUpdateState, ulong, ulong, object?>? _apkCallback;
    Action<eResUpdateState, long, long>? _resourceCallback;

    /// <summary>The server's resource version, once received.</summary>
    public string SvrResVer { get; private set; } = EmptyResVer;

    /// <summary>There is a download that hasn't been merged. It may be incomplete.</summary>
    public bool IsResWaitCombine => Directory.Exists(ResUtility.ResDownloadTmpDataPath);

    /// <summary>The installed resources belong to another version of the program.</summary>
    public bool IsAppUpdate => IsResVerOutOfDate();

    /// <summary>Lines of the list of installed files.</summary>
    public string[] ClientResArray => Utility.SafeReadAllLines(ResUtility.LocalizedDataPath + ResUtility.FilesName);

    public void ClearResourceExtractCallback() => _extractCallback = null;

    public void ClearApkUpdateCallback() => _apkCallback = null;

    public void ClearResourceUpdateCallBack() => _resourceCallback = null;

    void ExtractProcess(long total, long done, bool finished) => _extractCallback?.Invoke(total, done, finished);

    void ApkUpdate(eResUpdateState state, ulong total = 0, ulong current = 0, object? other = null) =>
        _apkCallback?.Invoke(state, total, current, other);

    void ResourceUpdate(eResUpdateState state, long total = 0, long current = 0) => _resourceCallback?.Invoke(state, total, current);

    public override void Uninitialize() => ApkDownloadDispose();
}
