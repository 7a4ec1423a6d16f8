/*
 * Answers each lookup of communities, conditions, items, provinces and countries with null,
 * whatever the argument, so callers must treat null as a normal result and bring their own
 * fallback.
 */
using Msg;

namespace Mirevo.Client.Config;

/// <summary>The packaged tables.</summary>
[AutoCreateSingleton]
public class CfgDataMgr : Singleton<CfgDataMgr>
{
    /// <summary>Null when the table is not loaded.</summary>
    [Pending]
    public List<CommunityRedirectionData>? GetCommunityConfig() => null;

    [Pending]
    public CondParaphraseData? GetCondTypeParaphrase(int condType) => null;

    [Pending]
    public ItemData? GetItemBaseData(uint id) => null;

    [Pending]
    public ProvinceData? GetProvinceDataByID(uint id) => null;

    [Pending]
    public CountryData? GetCountryDataByCountry(string country) => null;
}
