namespace Mirevo.Client.Social;

/// <summary>A cell with a flag, or with the plate of a province.</summary>
public class UICountryLogItem : UILink
{
    [Authored] Node _choose;
    [Authored] Image _bgLog;
    [Authored] TextGraphic _textSm;

    /// <summary>Only provinces have one.</summary>
    [Authored, Optional] TextGraphic? _txtName;
    Action? _onChoose;

    public void OnClick() => _onChoose?.Invoke();

    public void InitUI(CountryLogItem item)
    {
        _onChoose = item is { countryData: { } country, OnClick: { } onClick } ? () => onClick(country) : null;
        _choose.SetActive(item.isChoose);
        _textSm.Content = Localization.GetText(item.countryData?.Country);
        _bgLog.SetSpriteDynamic(item.countryData?.CountryLog);
    }

    public void InitUI(ProvinceLogItem item)
    {
        _onChoose = item is { countryData: { } chosen, OnClick: { } onClick } ? () => onClick(chosen) : null;
        _choose.SetActive(item.isChoose);
        if (item.countryData is not { } province)
            return;
        _bgLog.SetSpriteDynamic(Util.GetProvincePlate(province), isAutoSetNativeSize: true);
        _textSm.Content = Localization.GetTextOrKey(province.ProvinceShorthand);
        _textSm.Get<Outline>().DestroyNow();
        _textSm.Node.GetOrAdd<Shadow>().EffectColor = Color.Black;
        if (_txtName != null)
            (_txtName.Content, _txtName.Color) = (Localization.GetTextOrKey(province.Content), Util.GetProvinceColor(province));
    }
}
