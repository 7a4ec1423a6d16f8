namespace Mirevo.Client.Lobby;

public class UICountryLogItem : UILink
{
    CountryLogItem? countryLogItem;

    public override void Initialize() => AddClickEvent("Bg", () =>
    {
        if (countryLogItem is { countryData: { } country, OnClick: { } choose })
            choose(country);
    });

    public void InitUI(CountryLogItem item)
    {
        countryLogItem = item;
        if (Get("textSm")?.Get<TextGraphic>() is { } name)
            name.Content = Localization.GetText(item.countryData?.Country);
        Get<Image>("bgLog").SetSpriteDynamic(item.countryData?.CountryLog);
        Get("Choose")?.SetActive(item.isChoose);
    }
}
