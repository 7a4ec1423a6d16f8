namespace Mirevo.Client.Social;

/// <summary>One province to choose from.</summary>
public class ProvinceLogItem
{
    public bool isChoose;
    public ProvinceData? countryData;
    public Action<ProvinceData>? OnClick;

    public static ProvinceLogItem Creat(ProvinceData countryData, bool isChoose, Action<ProvinceData> onClick) =>
        new() { countryData = countryData, isChoose = isChoose, OnClick = onClick };
}
