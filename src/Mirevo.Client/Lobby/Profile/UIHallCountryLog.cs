namespace Mirevo.Client.Lobby;

/// <summary>
/// Lets the player choose a country, grouped by continent. If the profile is open, the choice is sent to the server; otherwise the window
/// that opened this one receives it.
/// </summary>
[ResourceConfig("UI/Templates/Hall/CountryLog/UIHallCountryLog")]
[Until(Stay.Screen)]
public class UIHallCountryLog : UIMenu<UIHallCountryLog>
{
    readonly List<ContinentItem> _continentInfoList = [];
    readonly List<UIContinentLogItem> _showContinentList = [];
    [Authored] ScrollViewFiller _scrollView;
    [Authored] UICountryLogRoot _countryItems;
    [Authored] UIContinentLogItem _btnContinent;
    CountryData? _curCountryData;
    string? _curContinent;
    Action<CountryData>? _chosen;

    public static void OpenUI(object? arg = null)
    {
        if (GlobalConfig.Instance.GetChannelConfig()?.CntPvcShowType != CountryProvinceShowType.Country)
            return;
        var wait = SelfPlayerInfo.PlayerInfo.refreshCountryTime - Util.GetSvrUtcTime();
        if (wait >= 0 && SelfPlayerInfo.ChangeCountryNum >= (CfgDataMgr.Instance.CommonCfgInfo?.FreeChangeCountryNumber ?? 0))
            UIPopupTips.Show(Localization.GetText("Country_TimeCd", Util.TimeToString((uint)wait, -1, true)));
        else
            ShowPopup();
    }

    /// <summary>Chooses a country for something else than the player.</summary>
    public static void Choose(string country, Action<CountryData> chosen)
    {
        ShowPopup();
        Instance._chosen = chosen;
        if (CfgDataMgr.Instance.GetCountryDataByCountry(country) is { } now)
        {
            Instance.OnCountryChange(now.Continent);
            Instance.OnLogItemClick(now);
        }
    }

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
            if (string.IsNullOrEmpty(country.Country))
                return;
            if (_chosen != null)
                _chosen(country);
            else
                SelfPlayerInfo.ReqCountryLog(country, req: UIHallMainPlayer.HasInstance, showTips: false);
            if (HasInstance)
                Instance.Close();
        }, title: "Common_Sure");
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
