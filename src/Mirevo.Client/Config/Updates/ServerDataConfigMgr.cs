namespace Mirevo.Client.Config;

/// <summary>
/// Lets the server replace tables, settings and texts before the login. Every reader of such a file gets it here: the server's
/// version, else a downloaded or the packaged one.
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

    /// <summary>A file has changed: its path and its name.</summary>
    public static event Action<string, string>? ConfigUpdateDlg;

    /// <summary>All files are as the server wants them.</summary>
    public static event Action? ConfigUpdateCompletedDlg;

    /// <summary>Whether this edition takes files from the server.</summary>
    public static bool TagUserSvrCfg => GlobalConfig.Instance.TagServerCfgOpened;

    static string CfgVerPath => ResUtility.LocalizedDataPath + CfgVerName;

    public override void Initialize()
    {
        Scheduler.Instance.AddLoopTask(_OnUpdate, -1, 0, 0);
        HallConnector.Instance.Network.RegisterMsgCallback(this);
        Localization.LanguageChanged += _OnLanguageChanged;
    }

    public override void Uninitialize()
    {
        _isCfgChangedNeedRelogin = false;
        Scheduler.Instance.RemoveTask(_OnUpdate);
        HallConnector.Instance.Network.UnregisterMsgCallback(this);
        Localization.LanguageChanged -= _OnLanguageChanged;
    }

    /// <param name="resPath">Such as "Config/resbin/modeinfo.bin".</param>
    /// <returns>Null when there is no such file.</returns>
    public byte[]? GetTableConfigContent(string resPath)
    {
        if (TagUserSvrCfg && _cfgDataList.Find(data => data.ResPath(false) == resPath) is { } known)
            return known.ByteDatas;
        var slash = resPath.LastIndexOf('/');
        return slash < 0 || slash == resPath.Length - 1 ? null : new TableConfigData(resPath[(slash + 1)..], "", TableConfigData.KindOf(resPath)).ByteDatas;
    }

    public TableConfigData? GetTableConfigData(string fileName, GDBinType confType) =>
        _cfgDataList.Find(data => data.FileName == fileName && data.ConfTyp == confType);

    /// <summary>Names the state of the tables to the server. One that another version of the program wrote does not count.</summary>
    public static string ReadCfgVer() =>
        Utility.SafeReadAllText(CfgVerPath)?.Split(':') is [var app, var code, var version, ..]
        && app == AppUtil.GetAppVersion() && code == $"{AppUtil.GetVersionCode()}"
            ? version
            : EmptyCfgVer;

    public static void WriteCfgVer(string ver) => Utility.SafeWriteAllText(CfgVerPath, $"{AppUtil.GetAppVersion()}:{AppUtil.GetVersionCode()}:{ver}");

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
        ConfigUpdateCompletedDlg?.Invoke();
        ResUtility.NotifyResUpdate();
        _changedCfgNames.Clear();
    }

    /// <summary>Whether the update that is ending has changed a file. One for a country counts as its table.</summary>
    public static bool IsChangedCheck(string? resPath)
    {
        var name = Path.GetFileNameWithoutExtension(resPath);
        return !string.IsNullOrEmpty(name) && _changedCfgNames.Exists(changed => changed.StartsWith(name, StringComparison.Ordinal));
    }
}
