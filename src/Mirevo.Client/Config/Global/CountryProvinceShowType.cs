namespace Mirevo.Client.Config;

/// <summary>What to show next to a player's name.</summary>
public enum CountryProvinceShowType
{
    None = 0,
    Country = 1,
    Province = 2,
}
