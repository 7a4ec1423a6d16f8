namespace Mirevo.Client.Assets;

/// <summary>
/// Brings program and resources up to date before the login, in four stages: what an earlier run has downloaded is merged, a fresh
/// installation is set up, then the program is checked and then the resources.
/// </summary>
[AutoCreateSingleton]
public partial class ResManager : ComponentSingleton<ResManager>
{
    /// <summary>No version is known.</summary>
    public const string EmptyResVer = "0.0";
    /// <summary>That of the package.</summary>
    public const string StartResVer = "1.0";

    Action<long, long, bool>? _extractCallback;
    Action<eResUpdateState, ulong, ulong, object?>? _apkCallback;
    Action<eResUpdateState, long, long>? _resourceCallback;

    /// <summary>The resources that the server has, after it was asked.</summary>
    public string SvrResVer { get; private set; } = EmptyResVer;

    /// <summary>A download lies here that has not been merged, complete or not.</summary>
    public bool IsResWaitCombine => Directory.Exists(ResUtility.ResDownloadTmpDataPath);

    /// <summary>Another version of the program wrote what lies here.</summary>
    public bool IsAppUpdate => IsResVerOutOfDate();

    /// <summary>The list of what is installed.</summary>
    public string[] ClientResArray => Utility.SafeReadAllLines(ResUtility.LocalizedDataPath + ResUtility.FilesName);

    public void ClearResourceExtractCallback() => _extractCallback = null;

    public void ClearApkUpdateCallback() => _apkCallback = null;

    public void ClearResourceUpdateCallBack() => _resourceCallback = null;

    void ExtractProcess(long total, long done, bool finished) => _extractCallback?.Invoke(total, done, finished);

    void ApkUpdate(eResUpdateState state, ulong total = 0, ulong current = 0, object? other = null) => _apkCallback?.Invoke(state, total, current, other);

    void ResourceUpdate(eResUpdateState state, long total = 0, long current = 0) => _resourceCallback?.Invoke(state, total, current);

    public override void Uninitialize() => ApkDownloadDispose();
}
