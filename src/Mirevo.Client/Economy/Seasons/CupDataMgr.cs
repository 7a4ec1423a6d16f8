namespace Mirevo.Client.Economy;

/// <summary>The tiers of the ranking.</summary>
[AutoCreateSingleton]
public class CupDataMgr : Singleton<CupDataMgr>
{
    /// <summary>From the lowest on.</summary>
    readonly PbResListHolder<CupInfo, CupData> cups = new("Config/resbin/cupinfo.bin");

    public IReadOnlyList<CupData> AllCups => cups.Datas;

    /// <summary>The highest tier when none has the id; null only without any tiers.</summary>
    public CupData? GetCupDataByCupID(uint cupID) => cups.Datas.FirstOrDefault(cup => cup.Cup == cupID) ?? cups.Datas.MaxBy(cup => cup.Score);

    /// <summary>The tier of a score; null only without any tiers.</summary>
    public CupData? GetCupDataByScore(uint score) =>
        cups.Datas.Where(cup => cup.Score <= score).MaxBy(cup => cup.Score) ?? cups.Datas.MinBy(cup => cup.Score);
}
