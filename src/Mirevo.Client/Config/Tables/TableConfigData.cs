namespace Mirevo.Client.Config;

/// <summary>A file on the server and the client's copy.</summary>
public class TableConfigData(string fileName = "", string svrMd5 = "", GDBinType confTyp = GDBinType.BinNull)
{
    /// <summary>Used as the MD5 of a missing file.</summary>
    public const string StrNULL = "NULL";

    const string Tables = "Config/resbin/", Battle = "Config/battleConfig/", Global = "Config/global/", Texts = "Config/Localization/";

    public static readonly string EmptyMd5 = Utility.md5bytes([]);

    static int _idStart;
    static string? _resBinVirPath;

    byte[]? _byteDatas;

    public int ID { get; } = ++_idStart;

    public string FileName { get; set; } = fileName;

    public GDBinType ConfTyp => confTyp;

    /// <summary>Lower case.</summary>
    public string SvrMd5 { get; set; } = svrMd5;

    /// <summary>Computed on first use.</summary>
    public string LocMd5
    {
        get => field == "" ? field = ByteDatas is { } bytes ? Utility.md5bytes(bytes) : StrNULL : field;
        set;
    } = "";

    /// <summary>Read on first use; null if the file doesn't exist.</summary>
    public byte[]? ByteDatas
    {
        get => _byteDatas ??= ResUtility.ReadAssestBytes(ResPath(true), false);
        set => _byteDatas = value;
    }

    public string SavePath => field ??= ResUtility.LocalizedDataPath + ResPath(true);

    /// <summary>How often the file was requested from the server.</summary>
    internal int Requests { get; set; }

    /// <summary>Subfolder of the edition's own tables, if it has any.</summary>
    public static string ResBinVirPath
    {
        get
        {
            if (_resBinVirPath != null)
                return _resBinVirPath;
            _resBinVirPath = GlobalConfig.Instance.GetChannelConfig().ResBinVirPath;
            if (_resBinVirPath == "" && AppUtil.GetBuildChannelId() is "vietnam" or "vietnam_lite")
                _resBinVirPath = AppUtil.GetBuildChannelId() + "/";
            return _resBinVirPath;
        }
    }

    /// <summary>The kind of a file by its folder.</summary>
    internal static GDBinType KindOf(string resPath) =>
        resPath.StartsWith(Battle, StringComparison.Ordinal) ? GDBinType.CoreFile
        : resPath.StartsWith(Global, StringComparison.Ordinal) ? GDBinType.EngineGlobalFile
        : resPath.StartsWith(Tables, StringComparison.Ordinal) ? GDBinType.CommonFile
        : GDBinType.BinNull;

    /// <param name="useVirtual">True for the actual location, false for the path that is the same in all editions.</param>
    public string ResPath(bool useVirtual) => ConfTyp switch
    {
        GDBinType.CoreFile => Battle,
        GDBinType.EngineLocFile => Texts,
        GDBinType.EngineGlobalFile => Global,
        _ => useVirtual ? Tables + ResBinVirPath : Tables,
    } + FileName;

    public bool IsNeedUpdate() => SvrMd5 != LocMd5;

    public bool IsNeedUpdate(string md5) => SvrMd5 != md5 || LocMd5 != md5;

    /// <returns>False if the record is for another file, already known or damaged.</returns>
    public bool UpdateContent(CSDTGDCommonBin? record)
    {
        if (record == null || record.Name != FileName)
            return false;
        var md5 = record.Md5Sum.ToLowerInvariant();
        if (!IsNeedUpdate(md5))
            return false;
        var bytes = record.Datas.ToByteArray();
        if (Utility.md5bytes(bytes) != md5)
        {
            Log.Error($"The server's '{FileName}' arrived damaged ({bytes.Length} bytes). The game continues with the local file.");
            return false;
        }
        SvrMd5 = md5;
        Replace(bytes, md5);
        return true;
    }

    /// <summary>Whether the server's table has no rows.</summary>
    /// <param name="isWriteToLocal">Also empties the local table.</param>
    public bool CheckTableDataIsEmpty(bool isWriteToLocal)
    {
        if (SvrMd5 != EmptyMd5)
            return false;
        if (isWriteToLocal)
            Replace([], EmptyMd5);
        return true;
    }

    void Replace(byte[] bytes, string md5)
    {
        ByteDatas = bytes;
        LocMd5 = md5;
        ResUtility.Unlist(ResPath(true)); // first: a listed file with other contents counts as damaged
        Utility.SafeWriteAllBytes(SavePath, bytes);
        ServerDataConfigMgr.NotifyConfigUpdate(ResPath(false), FileName, ConfTyp);
    }
}
