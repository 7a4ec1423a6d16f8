using System.Text.Unicode;

namespace Mirevo.Client.Config;

/// <summary>Texts by key in the chosen language.</summary>
[AutoCreateSingleton]
[ResourceConfig("Common/Localization", useBundle: false)]
public partial class Localization : ResourceSingleton<Localization>
{
    const string ResPath = "Config/Localization";

    public string DefaultLanguage = "English";
    public ChannelReplaceCfg[] ReplaceCfgs = [];

    readonly Dictionary<string, string> _textDict = [];
    readonly List<ILocalizationExt> _extLocalizationList = [];
    readonly List<ReplaceCfgItem> _channelReplaceList = [];
    Dictionary<string, List<string>> _cfgTxtDic = [];

    /// <summary>Raised when texts may have changed, so that windows refresh theirs.</summary>
    public static readonly Signal DataChgDlg = new();

    /// <summary>Raised with the file name of the new language.</summary>
    public static readonly Signal<string> LanguageChanged = new();

    /// <summary>If the asset is missing, uses the defaults of this class, because the game needs its texts.</summary>
    public static new Localization Instance
    {
        get
        {
            if (ResourceSingleton<Localization>.Instance == null)
                Begin("");
            return ResourceSingleton<Localization>.Instance!;
        }
    }

    /// <summary>The texts of the current language.</summary>
    internal static Dictionary<string, string> Texts => Instance._textDict;

    /// <summary>Reloads the texts of the current language, or of the default language if there are none.</summary>
    public static void ReloadLanguage()
    {
        Texts.Clear();
        if (CurrentLanguage != "" && !ReadTexts(CurrentLanguage) && CurrentLanguage != Instance.DefaultLanguage)
            ReadTexts(Instance.DefaultLanguage);
        NotifyDataChange();
    }

    public static void NotifyDataChange() => DataChgDlg.Invoke();

    public static void RegisterExtLocalization(ILocalizationExt ext)
    {
        Instance._extLocalizationList.Add(ext);
        NotifyDataChange();
    }

    public static void UnregisterExtLocalization(ILocalizationExt ext)
    {
        Instance._extLocalizationList.Remove(ext);
        NotifyDataChange();
    }

    /// <summary>Sets the table of texts, with one row per key and one column per language.</summary>
    public void InitCfgTxtDic(Dictionary<string, List<string>> cfgTxtDic) => _cfgTxtDic = cfgTxtDic;

    /// <summary>Replaces words in a text with those of this edition.</summary>
    public string ChannelReplacement(string src)
    {
        foreach (var item in _channelReplaceList)
            src = src.Replace(item.SourceStr, item.DestStr);
        return src;
    }

    static bool ReadTexts(string language)
    {
        var file = $"{ResPath}/{language}{ResUtility.DataSuffix}";
        if (ResUtility.ReadAssestBytes(file) is not { } bytes)
            return false;
        var lines = Utility.SelfXorCrypt(bytes, Utility.ScramblerStep);
        if (!Utf8.IsValid(lines) || lines.AsSpan().IndexOfAnyInRange((byte)0, (byte)8) >= 0)
        {
            Log.Error($"The texts in {file} are damaged. Install the game again.");
            return false;
        }
        new ByteReader(lines).ReadDictionary(Texts);
        return true;
    }

    protected override void Initialize()
    {
        GenerateReplaceTable();
        ResetLanguages();
        ResUtility.ResUpdateCallback.Add(ReloadLanguage);
    }

    protected override void Uninitialize()
    {
        ResUtility.ResUpdateCallback.Remove(ReloadLanguage);
        _curLanguage = "";
        _textDict.Clear();
    }

    void GenerateReplaceTable()
    {
        var edition = AppUtil.GetBuildChannelId();
        _channelReplaceList.Clear();
        foreach (var table in ReplaceCfgs)
            foreach (var channel in table.Channels)
                if (channel == edition)
                    _channelReplaceList.AddRange(table.Items.Where(item => item.SourceStr != ""));
    }
}
