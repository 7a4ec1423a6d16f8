namespace Mirevo.Client.App;

/// <summary>The tiers of the ranking.</summary>
[AutoCreateSingleton]
public class CupDataMgr : Singleton<CupDataMgr>
{
    /// <summary>Sorted from lowest to highest.</summary>
    readonly PbResListHolder<CupInfo, CupData> _cups = new("Config/resbin/cupinfo.bin");

    public IReadOnlyList<CupData> AllCups => _cups.Datas;

    public CupData? MaxCupData => _cups.Datas.MaxBy(cup => cup.Cup);

    /// <summary>Returns the highest tier for an unknown id; null only if there are no tiers.</summary>
    public CupData? GetCupDataByCupID(uint cupID) => _cups.Datas.FirstOrDefault(cup => cup.Cup == cupID) ?? MaxCupData;

    /// <summary>The tier for a score; null only if there are no tiers.</summary>
    public CupData? GetCupDataByScore(uint score) =>
        _cups.Datas.Where(cup => cup.Score <= score).MaxBy(cup => cup.Cup) ?? _cups.Datas.MinBy(cup => cup.Cup);

    /// <summary>Ids of the tiers in each class, from lowest to highest.</summary>
    public Dictionary<CUPTYPE, List<uint>> GetCupClassDatas() =>
        _cups.Datas.GroupBy(cup => cup.Class).ToDictionary(cups => cups.Key, cups => cups.Select(cup => cup.Cup).Order().ToList());
}
