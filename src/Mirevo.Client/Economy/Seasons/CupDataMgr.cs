namespace Mirevo.Client.Economy;

/// <summary>The tiers of the ranking.</summary>
[AutoCreateSingleton]
public class CupDataMgr : Singleton<CupDataMgr>
{
    /// <summary>Sorted from lowest to highest.</summary>
    readonly PbResListHolder<CupInfo, CupData> _cups = new("Config/resbin/cupinfo.bin");

    public IReadOnlyList<CupData> AllCups => _cups.Datas;

    /// <summary>Returns the highest tier for an unknown id; null only if there are no tiers.</summary>
    public CupData? GetCupDataByCupID(uint cupID) => _cups.Datas.FirstOrDefault(cup => cup.Cup == cupID) ?? _cups.Datas.MaxBy(cup => cup.Score);

    /// <summary>The numbers of the tiers by class, lowest first.</summary>
    public Dictionary<CUPTYPE, List<uint>> GetCupClassDatas() =>
        _cups.Datas.GroupBy(cup => cup.Class).ToDictionary(group => group.Key, group => group.Select(cup => cup.Cup).Order().ToList());

    /// <summary>The tier for a score; null only if there are no tiers.</summary>
    public CupData? GetCupDataByScore(uint score) =>
        _cups.Datas.Where(cup => cup.Score <= score).MaxBy(cup => cup.Score) ?? _cups.Datas.MinBy(cup => cup.Score);
}
