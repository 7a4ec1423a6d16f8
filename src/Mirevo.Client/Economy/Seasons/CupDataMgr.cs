using Msg;

namespace Mirevo.Client.Economy;

[AutoCreateSingleton]
public class CupDataMgr : Singleton<CupDataMgr>
{
    /// <summary>A tier of the ranking.</summary>
    [Pending]
    public CupData? GetCupDataByCupID(uint cupID) => null;

    /// <summary>The tier of a score; null only without any tiers.</summary>
    [Pending]
    public CupData? GetCupDataByScore(uint score) => null;
}
