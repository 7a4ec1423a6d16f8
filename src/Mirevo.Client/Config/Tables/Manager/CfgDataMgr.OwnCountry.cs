namespace Mirevo.Client.Config;

/// <summary>The player's country decides which tables the client loads.</summary>
public partial class CfgDataMgr
{
    static CountryData? _cfgCountryData;

    /// <summary>The country whose tables are loaded. Empty until the server sends one.</summary>
    public static string CfgCountryCode
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            _cfgCountryData = Instance.GetCountryDataByCountry(value);
            ResUtility.NotifyCfgUpdate();
            Instance.Reload();
        }
    } = "";

    public static CountryData? CfgCountryData => _cfgCountryData ??= Instance.GetCountryDataByCountry(CfgCountryCode);

    /// <summary>Number of the set of tables for the player's country; empty if unknown.</summary>
    public static string GetCfgCountryZone() => CfgCountryData is { } country ? Utility.ToCachedString(country.Zone) : "";
}
