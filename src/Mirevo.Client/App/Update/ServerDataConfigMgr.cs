namespace Mirevo.Client.App;

/// <summary>
/// Lets the server replace tables, settings and texts before the login. Everyone reads these files through this class, which returns the
/// server's version, or else a downloaded or packaged one.
/// </summary>
[AutoCreateSingleton]
public partial class ServerDataConfigMgr : Singleton<ServerDataConfigMgr>
{
    public const string CfgVerName = "CfgVer";
    public const string EmptyCfgVer = "0";

    static readonly List<string> _changedCfgNames = [];
    static bool _isBattleCfgChanged;
    static bool _isCfgChangedNeedRelogin;

    List<TableConfigData> _cfgDataList = [];

    /// <summary>Raised with the path and name of a changed file.</summary>
    public static event Action<string, string>? ConfigUpdateDlg;

    /// <summary>Raised when all files match the server's.</summary>
    public static readonly Signal ConfigUpdateCompletedDlg = new();

    /// <summary>Whether this edition accepts files from the server.</summary>
    public static bool TagUserSvrCfg => GlobalConfig.Instance.TagServerCfgOpened;

    static string CfgVerPath => ResUtility.LocalizedDataPath + CfgVerName;

    public override void Initialize()
    {
        Repeat(_OnUpdate);
        Hear(HallConnector.Instance.Network);
        When(Localization.LanguageChanged, _OnLanguageChanged);
    }

    public override void Uninitialize() => _isCfgChangedNeedRelogin = false;

    /// <param name="resPath">Such as "Config/resbin/modeinfo.bin".</param>
    /// <returns>Null if the file doesn't exist.</returns>
    public byte[]? GetTableConfigContent(string resPath)
    {
        if (TagUserSvrCfg && _cfgDataList.Find(data => data.ResPath(false) == resPath) is { } known)
            return known.ByteDatas;
        var slash = resPath.LastIndexOf('/');
        return slash < 0 || slash == resPath.Length - 1
            ? null : new TableConfigData(resPath[(slash + 1)..], "", TableConfigData.KindOf(resPath)).ByteDatas;
    }

    public TableConfigData? GetTableConfigData(string fileName, GDBinType confType) =>
        _cfgDataList.Find(data => data.FileName == fileName && data.ConfTyp == confType);

    /// <summary>Version of the local tables, sent to the server. Ignored if another version of the program wrote it.</summary>
    public static string ReadCfgVer() =>
        Utility.SafeReadAllText(CfgVerPath)?.Split(':') is [var app, var code, var version, ..]
        && app == AppUtil.GetAppVersion() && code == $"{AppUtil.GetVersionCode()}"
            ? version
            : EmptyCfgVer;

    public static void WriteCfgVer(string ver)
    {
        if (ReadCfgVer() != ver)
            Utility.SafeWriteAllText(CfgVerPath, $"{AppUtil.GetAppVersion()}:{AppUtil.GetVersionCode()}:{ver}");
    }

    public static void NotifyConfigUpdate(string resPath, string fileName, GDBinType confType)
    {
        ConfigUpdateDlg?.Invoke(resPath, fileName);
        if (confType == GDBinType.CoreFile)
            _isBattleCfgChanged = true;
        else
            _changedCfgNames.Add(fileName);
        _isCfgChangedNeedRelogin |= confType == GDBinType.EngineGlobalFile;
    }

    public static void NotifyConfigUpdateCompleted()
    {
        ConfigUpdateCompletedDlg.Invoke();
        ResUtility.NotifyResUpdate();
        _changedCfgNames.Clear();
    }

    /// <summary>Whether the current update has changed a table or its file for a country.</summary>
    public static bool IsChangedCheck(string? resPath)
    {
        var name = Path.GetFileNameWithoutExtension(resPath);
        return !string.IsNullOrEmpty(name) && _changedCfgNames.Exists(changed => changed.StartsWith(name, StringComparison.Ordinal));
    }
}
