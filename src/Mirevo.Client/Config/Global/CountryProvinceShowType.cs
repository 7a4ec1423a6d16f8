namespace Mirevo.Client.Config;

/// <summary>What stands beside a player's name.</summary>
public enum CountryProvinceShowType
{
    None = 0,
    Country = 1,
    Province = 2,
}
