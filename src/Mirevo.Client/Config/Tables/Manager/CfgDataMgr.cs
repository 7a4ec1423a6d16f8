namespace Mirevo.Client.Config;

/// <summary>
/// Gives access to the packaged tables. Each is loaded on first use. Returned rows and lists belong to
/// the tables: don't change them or keep them across an update.
/// </summary>
[AutoCreateSingleton]
public partial class CfgDataMgr : Singleton<CfgDataMgr>
{
    public override void Initialize()
    {
        Log.Info("CfgDataMgr Initialize");
        Reload();
    }

    public void Reload() => InitGoodsDatas();

    /// <summary>Passes the table of texts on to <see cref="Localization"/>.</summary>
    public void InitlanguageInfo()
    {
        var table = Utility.LoadPbRes<LanguageInfo>(ServerDataConfigMgr.Instance.GetTableConfigContent(PathOf("languageinfo")));
        var texts = new Dictionary<string, List<string>>();
        foreach (var row in table?.Datas ?? [])
            texts[row.Key] = [.. row.Languages];
        Localization.Instance.InitCfgTxtDic(texts);
    }

    static string PathOf(string table) => $"Config/resbin/{table}.bin";
}
