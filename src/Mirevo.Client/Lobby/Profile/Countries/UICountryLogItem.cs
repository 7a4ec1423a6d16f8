/*
 * Fills a cell with a country or a province and remembers what a click should do. Both InitUI
 * overloads set _choose anew, so a reused cell doesn't keep the choice of its last record.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A cell with a flag, or with the plate of a province.</summary>
public class UICountryLogItem : UILink
{
    Action? _choose;

    public void OnClick() => _choose?.Invoke();

    public void InitUI(CountryLogItem item)
    {
        // Without a country or a handler the action is null and a click does nothing.
        _choose = item is { countryData: { } country, OnClick: { } onClick } ? () => onClick(country) : null;
        Get("Choose")?.SetActive(item.isChoose);
        Write("textSm", Localization.GetText(item.countryData?.Country));
        Get<Image>("bgLog").SetSpriteDynamic(item.countryData?.CountryLog);
    }

    public void InitUI(ProvinceLogItem item)
    {
        _choose = item is { countryData: { } chosen, OnClick: { } onClick } ? () => onClick(chosen) : null;
        Get("Choose")?.SetActive(item.isChoose);
        // A record without a province changes only the mark and the click; plate and texts stay as
        // they were.
        if (item.countryData is not { } province)
            return;
        Get<Image>("bgLog").SetSpriteDynamic(Util.GetProvincePlate(province), isAutoSetNativeSize: true);
        // The short name stands on the plate with a black shadow in place of its outline.
        if (Write("textSm", Localization.GetTextOrKey(province.ProvinceShorthand)) is { } letters)
        {
            letters.Get<Outline>().DestroyNow();
            letters.Node.GetOrAdd<Shadow>().EffectColor = Color.Black;
        }
        if (Write("txtName", Localization.GetTextOrKey(province.Content)) is { } name)
            name.Color = Util.GetProvinceColor(province);
    }

    /// <returns>Null if the cell has no such label.</returns>
    TextGraphic? Write(string label, string text)
    {
        var found = Get(label)?.Get<TextGraphic>();
        if (found != null)
            found.Content = text;
        return found;
    }
}
