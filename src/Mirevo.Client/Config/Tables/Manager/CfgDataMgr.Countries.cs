/*
 * Builds lookups for countries and provinces from their tables on first use. _InitCountryInfo
 * fills three collections in one pass: countries by continent, the continent names in table order,
 * and countries by code. The country getters run _CheckCountryInfo first, which rebuilds all three
 * as soon as one is empty. Provinces have their own list, filled by ProvinceDataList, and
 * GetCurrentProvince searches it for the device's province.
 */
namespace Mirevo.Client.Config;

/// <summary>Countries by continent, and provinces.</summary>
public partial class CfgDataMgr
{
    /// <summary>Codes that aren't real countries, so players can't choose them.</summary>
    internal const string NoCountry = "HX", OtherCountry = "A0";
    internal const string HomeCountry = "CN";
    const string HomeProvince = "北京市";

    static readonly Dictionary<string, List<CountryData>> _dicCountryArea = [];
    static readonly List<string> _continentList = [];
    static readonly Dictionary<string, CountryData> _dicCountry = [];
    static readonly List<ProvinceData> _provinceDataList = [];

    public static List<string> ContinentList
    {
        get
        {
            if (_continentList.Count == 0)
                _CheckCountryInfo();
            return _continentList;
        }
    }

    public static List<ProvinceData> ProvinceDataList
    {
        get
        {
            if (_provinceDataList.Count == 0)
                _InitProvinceDataInfo();
            return _provinceDataList;
        }
    }

    public static void _CheckCountryInfo()
    {
        if (_dicCountryArea.Count == 0 || _continentList.Count == 0 || _dicCountry.Count == 0)
            _InitCountryInfo();
    }

    public static void _InitCountryInfo()
    {
        // The three must start empty together: a continent gets into _continentList just when
        // _dicCountryArea doesn't have it yet.
        _ClearCountryInfo();
        foreach (var row in _countryInfo.Datas)
        {
            if (!_dicCountryArea.ContainsKey(row.Continent))
                _continentList.Add(row.Continent);
            var listed = _dicCountryArea.ListOf(row.Continent);
            // Within a continent the first row of a code wins. A code under two continents is
            // listed in both, and _dicCountry keeps the later row.
            if (listed.Exists(other => other.Country == row.Country))
                continue;
            _dicCountry[row.Country] = row;
            // The two special codes stay out of the lists but can still be found by code in
            // _dicCountry.
            if (row.Country is not (NoCountry or OtherCountry))
                listed.Add(row);
        }
    }

    public static void _ClearCountryInfo()
    {
        _dicCountryArea.Clear();
        _continentList.Clear();
        _dicCountry.Clear();
    }

    /// <summary>In display order; null for an unknown continent.</summary>
    public List<CountryData>? GetCountryDataByArea(string area)
    {
        _CheckCountryInfo();
        var listed = _dicCountryArea.GetValueOrDefault(area);
        // Sorts the stored list in place and returns that same list, so a caller that changes it
        // changes it for the others too. Rows with equal Sort values have no guaranteed order.
        listed?.Sort((a, b) => a.Sort.CompareTo(b.Sort));
        return listed;
    }

    /// <summary>Returns the first country for an unknown code; null only if there are none.</summary>
    public CountryData? GetCountryDataByCountry(string? country)
    {
        _CheckCountryInfo();
        // A dictionary lookup throws on a null key, so null is replaced first.
        return _dicCountry.GetValueOrDefault(country ?? "") ?? _dicCountry.Values.FirstOrDefault();
    }

    /// <summary>
    /// An unknown code gives the zone of the fallback country; the empty text is left for a table
    /// without countries.
    /// </summary>
    public string GetCountryZoneByCountry(string country) =>
        GetCountryDataByCountry(country) is { } row ? Utility.ToCachedString(row.Zone) : "";

    /// <summary>
    /// Appends without clearing, so the list must be empty before the call, as ProvinceDataList
    /// checks.
    /// </summary>
    public static void _InitProvinceDataInfo() => _provinceDataList.AddRange(_provinceInfo.Datas);

    static void _ClearProvinceDataInfo() => _provinceDataList.Clear();

    public ProvinceData? GetProvinceDataByID(uint id) => ProvinceDataList.Find(row => row.ProvinceId == id);

    public ProvinceData? GetProvinceByName(string? _name) =>
        string.IsNullOrEmpty(_name) ? null : ProvinceDataList.Find(row => row.SDKKey == _name);

    /// <summary>The province where the device is.</summary>
    public ProvinceData? GetCurrentProvince()
    {
        var name = HostFacts.Province;
        if (GetProvinceByName(name) is { } province)
            return province;
        DebugLogger.LogError("GetCurrentProvince==" + name);
        // Still null if no row has HomeProvince as its SDKKey.
        return GetProvinceByName(HomeProvince);
    }
}
