namespace Mirevo.Client.Config;

/// <summary>
/// The packaged tables and all questions about them. A table is read when it is first asked about. Rows and lists that come back are
/// the tables' own: nobody may change them, nor keep them across an update.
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

    /// <summary>Hands the texts that lie in a table to the text service.</summary>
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
