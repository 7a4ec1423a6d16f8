namespace Mirevo.Client.Economy;

/// <summary>The tiers of the ranking.</summary>
[AutoCreateSingleton]
public class CupDataMgr : Singleton<CupDataMgr>
{
    /// <summary>Sorted from lowest to highest.</summary>
    readonly PbResListHolder<CupInfo, CupData> cups = new("Config/resbin/cupinfo.bin");

    public IReadOnlyList<CupData> AllCups => cups.Datas;

    /// <summary>Returns the highest tier for an unknown id; null only if there are no tiers.</summary>
    public CupData? GetCupDataByCupID(uint cupID) => cups.Datas.FirstOrDefault(cup => cup.Cup == cupID) ?? cups.Datas.MaxBy(cup => cup.Score);

    /// <summary>The tier for a score; null only if there are no tiers.</summary>
    public CupData? GetCupDataByScore(uint score) =>
        cups.Datas.Where(cup => cup.Score <= score).MaxBy(cup => cup.Score) ?? cups.Datas.MinBy(cup => cup.Score);
}
