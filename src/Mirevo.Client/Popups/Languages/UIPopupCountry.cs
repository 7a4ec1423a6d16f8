/*
 * Shows a proposed country's picture and sends that country when the player agrees. Each showing
 * takes the proposal from CfgDataMgr, and CountryDataChgDlg can replace it while the window lives;
 * both go through OnCountryDataChgDlg. The other button opens UIHallCountryLog and leaves this
 * window open.
 */
namespace Mirevo.Client.Popups;

/// <summary>Asks whether the proposed country is the player's own.</summary>
[ResourceConfig("UI/Templates/Hall/CountryLog/UIPopupCountry"), AutoCreateSingleton]
public class UIPopupCountry : UIMenu<UIPopupCountry>
{
    public Image picCountry;

    /// <summary>
    /// What BtnOk will send; null when no country is proposed.
    /// </summary>
    CountryData? curCountryData;

    public void OnChooseCountryClick() => UIHallCountryLog.OpenUI();

    public void OnSureCountryClick()
    {
        SelfPlayerInfo.ReqCountryLog(curCountryData, req: true, showTips: false);
        Close();
    }

    protected override void OnInitialize()
    {
        Get<UILink>()!.AddClickEvent("picChooseCountry", OnChooseCountryClick);
        Get<UILink>()!.AddClickEvent("BtnOk", OnSureCountryClick);
        SelfPlayerInfo.CountryDataChgDlg += OnCountryDataChgDlg;
    }

    /// <summary>
    /// Matches the subscription in OnInitialize; without it the event would go on calling a window
    /// that is gone.
    /// </summary>
    protected override void OnUninitialize() => SelfPlayerInfo.CountryDataChgDlg -= OnCountryDataChgDlg;

    protected override void OnVisable() => OnCountryDataChgDlg(CfgDataMgr.Instance.GetCountryDataByCountry(), req: false);

    /// <param name="req">The server has confirmed it: that changes no proposal.</param>
    void OnCountryDataChgDlg(CountryData? countryData, bool req)
    {
        if (req)
            return;
        curCountryData = countryData;
        if (countryData != null)
            picCountry.SetSpriteDynamic(countryData.CountryLog);
    }
}
