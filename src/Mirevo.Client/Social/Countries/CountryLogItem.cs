namespace Mirevo.Client.Social;

/// <summary>One country to choose from.</summary>
public class CountryLogItem
{
    public bool isChoose;
    public CountryData? countryData;
    public Action<CountryData>? OnClick;

    public static CountryLogItem Creat(CountryData countryData, bool isChoose, Action<CountryData> onClick) =>
        new() { countryData = countryData, isChoose = isChoose, OnClick = onClick };
}
