namespace Mirevo.Client.Social;

/// <summary>Lets the player choose a country, grouped by continent.</summary>
public abstract class CountryPicker<T> : UIMenu<T> where T : CountryPicker<T>
{
    readonly List<ContinentItem> _continentInfoList = [];
    readonly List<UIContinentLogItem> _showContinentList = [];
    [Authored] ScrollViewFiller _scrollView;
    [Authored] UICountryLogRoot _countryItems;
    [Authored] UIContinentLogItem _btnContinent;
    CountryData? _curCountryData;
    string? _curContinent;

    public void OnCountryChange(string continentName)
    {
        if (!CfgDataMgr.ContinentList.Contains(continentName)
            || CfgDataMgr.Instance.GetCountryDataByArea(continentName) is not { Count: > 0 } countries)
            return;
        _curContinent = continentName;
        for (var i = 0; i < _showContinentList.Count; i++)
        {
            _continentInfoList[i].isChoose = _continentInfoList[i].continentName == continentName;
            _showContinentList[i].InitUI(_continentInfoList[i]);
        }
        UpdateItem(countries[0], countries);
    }

    public void OnBtnOk()
    {
        if (_curCountryData is not { } country)
            return;
        UIPopupDialog.Confirm(Localization.GetText("CountryLog_0", Localization.GetText(country.Country)), () =>
        {
            if (IsDestroyed || string.IsNullOrEmpty(country.Country))
                return;
            Choose(country);
            Close();
        }, title: "Common_Sure");
    }

    protected abstract void Choose(CountryData country);

    protected void Show(CountryData country)
    {
        OnCountryChange(country.Continent);
        OnLogItemClick(country);
    }

    protected override void OnInitialize()
    {
        _countryItems.Node.SetActive(false);
        _btnContinent.Node.SetActive(false);
        When(BackKey.Pressed, Close);
    }

    protected override void OnVisable()
    {
        _continentInfoList.Clear();
        _curContinent = CfgDataMgr.Instance.GetCountryDataByCountry()?.Continent;
        foreach (var continent in CfgDataMgr.ContinentList)
        {
            _continentInfoList.Add(ContinentItem.Create(continent, continent == _curContinent, OnCountryChange));
            if (_showContinentList.Count < _continentInfoList.Count && _btnContinent.Clone() is UIContinentLogItem tab)
                _showContinentList.Add(tab);
        }
        OnCountryChange(_curContinent ?? "");
    }

    void UpdateItem(CountryData countryData, List<CountryData> itemCountry)
    {
        _curCountryData = countryData;
        _countryItems.FillRows(_scrollView,
            itemCountry.Select(country => CountryLogItem.Creat(country, country.Country == countryData.Country, OnLogItemClick)));
    }

    void OnLogItemClick(CountryData country)
    {
        if (CfgDataMgr.Instance.GetCountryDataByArea(country.Continent) is { Count: > 0 } countries)
            UpdateItem(country, countries);
    }
}
