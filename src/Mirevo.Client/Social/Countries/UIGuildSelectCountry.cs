namespace Mirevo.Client.Social;

/// <summary>The country of a new guild.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UIGuildSelectCountry")]
[With<UIHallGuildCreateDetails>]
public class UIGuildSelectCountry : CountryPicker<UIGuildSelectCountry>
{
    Action<CountryData> _chosen;

    /// <param name="country">Where it starts.</param>
    public static void OpenUI(string country, Action<CountryData> chosen)
    {
        ShowPopup();
        Instance._chosen = chosen;
        if (CfgDataMgr.Instance.GetCountryDataByCountry(country) is { } now)
            Instance.Show(now);
    }

    protected override void Choose(CountryData country) => _chosen(country);
}
