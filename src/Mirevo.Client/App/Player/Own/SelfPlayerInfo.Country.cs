namespace Mirevo.Client.App;

/// <summary>The player's country and province.</summary>
public partial class SelfPlayerInfo
{
    /// <summary>Called with true once the server has accepted the change, with false while a window only previews it.</summary>
    public static readonly Signal<CountryData, bool> CountryDataChgDlg = new();

    /// <summary>A player without a country has chosen one. The answer has what the login had to leave out.</summary>
    public static readonly Signal<CSRspUserCountrySet> CountryTablesChosen = new();

    /// <inheritdoc cref="CountryDataChgDlg"/>
    public static readonly Signal<uint, bool> OnProvinceChange = new();

    /// <summary>How often the player has changed country.</summary>
    public static int ChangeCountryNum { get; private set; }

    public static uint ChangeProvinceNum { get; private set; }

    public static void UpdateCountryDataChgDlg(CountryData countryData, bool req) => CountryDataChgDlg.Invoke(countryData, req);

    public static void NotifyProvinceChange(uint province, bool req) => OnProvinceChange.Invoke(province, req);

    /// <param name="req">True sends the change to the server, false only previews it in the windows.</param>
    public static void ReqCountryLog(CountryData? countryData, bool req, bool showTips)
    {
        if (countryData == null)
            return;
        if (!req)
        {
            UpdateCountryDataChgDlg(countryData, false);
            return;
        }
        Hall.Ask(new CSReqUserCountrySet { Country = countryData.Country }, (CSRspUserCountrySet set) =>
        {
            TakeCountry(set);
            UpdateCountryDataChgDlg(countryData, true);
            if (showTips)
                UIPopupTips.Show(Localization.GetText("CountryLog_2"));
        }, refused: TellRefusal);
    }

    /// <inheritdoc cref="ReqCountryLog"/>
    public static void ReqSetProvince(uint selectProvince, bool req, bool showTips)
    {
        if (selectProvince == PlayerInfo.Province)
            return;
        if (!req)
        {
            NotifyProvinceChange(selectProvince, false);
            return;
        }
        Hall.Ask(new CSReqSetProvince { Province = selectProvince }, (CSRspSetProvince set) =>
        {
            (PlayerInfo.Province, PlayerInfo.RefreshProvinceTime, ChangeProvinceNum) = (selectProvince, set.NextTime, set.Times);
            NotifyProvinceChange(selectProvince, true);
            if (showTips)
                UIPopupTips.Show(Localization.GetText("CountryLog_2"));
        }, refused: TellRefusal);
    }

    static void TakeCountry(CSRspUserCountrySet set)
    {
        (PlayerInfo.Country, PlayerInfo.refreshCountryTime, ChangeCountryNum) =
            (set.Country, set.RefreshCountryTime, set.ChangeCountryNumber);
        if (CfgDataMgr.CfgCountryCode != "")
            return;
        CfgDataMgr.CfgCountryCode = set.Country;
        CountryTablesChosen.Invoke(set);
    }

    static void TellRefusal(CSRspBody reply) => UIPopupTips.ShowLocalized("CountryLog_3");
}
