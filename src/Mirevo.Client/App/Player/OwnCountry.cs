namespace Mirevo.Client.App;

public static class OwnCountry
{
    extension(CfgDataMgr tables)
    {
        /// <summary>The player's own country.</summary>
        public CountryData? GetCountryDataByCountry()
        {
            var country = SelfPlayerInfo.PlayerInfo?.Country;
            if (string.IsNullOrEmpty(country))
                country = HostFacts.Country;
            return tables.GetCountryDataByCountry(string.IsNullOrEmpty(country) || country == CfgDataMgr.NoCountry
                ? CfgDataMgr.HomeCountry : country);
        }
    }
}
