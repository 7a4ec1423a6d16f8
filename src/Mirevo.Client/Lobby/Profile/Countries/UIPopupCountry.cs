namespace Mirevo.Client.Lobby;

/// <summary>Asks the player to confirm the suggested country.</summary>
[ResourceConfig("UI/Templates/Hall/CountryLog/UIPopupCountry"), AutoCreateSingleton]
[Until(Stay.Screen)]
public class UIPopupCountry : UIMenu<UIPopupCountry>
{
    public Image picCountry;

    CountryData? _curCountryData;

    public void OnChooseCountryClick() => UIHallCountryLog.OpenUI();

    public void OnSureCountryClick()
    {
        SelfPlayerInfo.ReqCountryLog(_curCountryData, req: true, showTips: false);
        Close();
    }

    protected override void OnInitialize() => When(SelfPlayerInfo.CountryDataChgDlg, OnCountryDataChgDlg);

    protected override void OnVisable() => OnCountryDataChgDlg(CfgDataMgr.Instance.GetCountryDataByCountry(), req: false);

    /// <param name="req">True if the server has confirmed it, which doesn't change the suggestion.</param>
    void OnCountryDataChgDlg(CountryData? countryData, bool req)
    {
        if (req)
            return;
        _curCountryData = countryData;
        if (countryData != null)
            picCountry.SetSpriteDynamic(countryData.CountryLog);
    }
}
