namespace Mirevo.Client.Config;

/// <summary>
/// Tables, settings and texts that the server may replace before the login. Everyone reads these files through this class, which returns
/// the server's version, or else a downloaded or packaged one.
/// </summary>
[AutoCreateSingleton]
public class ServerDataConfigMgr : Singleton<ServerDataConfigMgr>
{
    public const string CfgVerName = "CfgVer";
    public const string EmptyCfgVer = "0";

    static readonly List<string> _changedCfgNames = [];
    static bool _isBattleCfgChanged;

    List<TableConfigData> _cfgDataList = [];

    /// <summary>Raised with the path and name of a changed file.</summary>
    public static event Action<string, string>? ConfigUpdateDlg;

    /// <summary>Raised when all files match the server's.</summary>
    public static readonly Signal ConfigUpdateCompletedDlg = new();

    /// <summary>Whether this edition accepts files from the server.</summary>
    public static bool TagUserSvrCfg => GlobalConfig.Instance.TagServerCfgOpened;

    static string CfgVerPath => ResUtility.LocalizedDataPath + CfgVerName;

    /// <summary>The settings have changed, which are read at the beginning of a login.</summary>
    internal static bool NeedsRelogin { get; set; }

    /// <summary>All that the server has.</summary>
    internal IReadOnlyList<TableConfigData> Files => _cfgDataList;

    public override void Uninitialize() => NeedsRelogin = false;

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
        NeedsRelogin |= confType == GDBinType.EngineGlobalFile;
    }

    public static void NotifyConfigUpdateCompleted()
    {
        ConfigUpdateCompletedDlg.Invoke();
        ResUtility.NotifyResUpdate();
        _changedCfgNames.Clear();
        if (_isBattleCfgChanged)
            ConfigManagerProcessor.ReleaseAllConfig();
        _isBattleCfgChanged = false;
    }

    /// <summary>Whether the current update has changed a table or its file for a country.</summary>
    public static bool IsChangedCheck(string? resPath)
    {
        var name = Path.GetFileNameWithoutExtension(resPath);
        return !string.IsNullOrEmpty(name) && _changedCfgNames.Exists(changed => changed.StartsWith(name, StringComparison.Ordinal));
    }

    /// <summary>Files that were added to or removed from the list also count as changed.</summary>
    internal void SetFiles(IReadOnlyList<CSDTGDCommonBin> records)
    {
        _changedCfgNames.Clear();
        var old = _cfgDataList;
        var isFirst = old.Count == 0;
        _cfgDataList = new List<TableConfigData>(records.Count);
        foreach (var record in records)
        {
            if (!SafePath.TryJoin(ResUtility.LocalizedDataPath, record.Name, out _))
            {
                Log.Error($"Ignored the server's table '{record.Name}': it isn't a valid file name.");
                continue;
            }
            var md5 = record.Md5Sum.ToLowerInvariant();
            var data = old.Find(known => known.FileName == record.Name);
            if (data == null)
            {
                data = new TableConfigData(record.Name, md5, record.ConfTyp);
                if (!isFirst)
                    _changedCfgNames.Add(record.Name);
            }
            old.Remove(data);
            (data.SvrMd5, data.Requests) = (md5, 0);
            _cfgDataList.Add(data);
        }
        foreach (var gone in old)
            _changedCfgNames.Add(gone.FileName);
    }

    /// <returns>Number of changed files.</returns>
    internal int Take(IEnumerable<CSDTGDCommonBin> records) =>
        records.Count(record => GetTableConfigData(record.Name, record.ConfTyp)?.UpdateContent(record) == true);
}
