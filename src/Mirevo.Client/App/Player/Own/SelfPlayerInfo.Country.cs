namespace Mirevo.Client.App;

/// <summary>Where the player is at home. The country decides which tables the client reads.</summary>
public partial class SelfPlayerInfo
{
    static CountryData? _cfgCountryData;

    /// <summary>With true when the server has just accepted it, with false when a window only offers it.</summary>
    public static event Action<CountryData, bool>? CountryDataChgDlg;

    /// <inheritdoc cref="CountryDataChgDlg"/>
    public static event Action<uint, bool>? OnProvinceChange;

    /// <summary>How often the player has moved.</summary>
    public static int ChangeCountryNum { get; private set; }

    public static uint ChangeProvinceNum { get; private set; }

    /// <summary>Decides whose tables the player gets. Empty until the server names one.</summary>
    public static string CfgCountryCode
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            _cfgCountryData = CfgDataMgr.Instance.GetCountryDataByCountry(value);
            ResUtility.NotifyCfgUpdate();
            CfgDataMgr.Instance.Reload();
        }
    } = "";

    public static CountryData? CfgCountryData => _cfgCountryData ??= CfgDataMgr.Instance.GetCountryDataByCountry(CfgCountryCode);

    /// <summary>Number of the tables for the player's country; empty without countries.</summary>
    public static string GetCfgCountryZone() => CfgCountryData is { } country ? Utility.ToCachedString(country.Zone) : "";

    public static void UpdateCountryDataChgDlg(CountryData countryData, bool req) => CountryDataChgDlg?.Invoke(countryData, req);

    public static void NotifyProvinceChange(uint province, bool req) => OnProvinceChange?.Invoke(province, req);

    /// <param name="req">Asks the server; else only tells the windows.</param>
    public static void ReqCountryLog(CountryData? countryData, bool req, bool showTips)
    {
        if (countryData == null)
            return;
        if (!req)
        {
            UpdateCountryDataChgDlg(countryData, false);
            return;
        }
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqUsercountrySet, new CSReqUserCountrySet { Country = countryData.Country }), msg =>
        {
            if (!IsAccepted(msg, msg?.Rsp?.UserCountrySet))
                return;
            TakeCountry(msg!.Rsp);
            UpdateCountryDataChgDlg(countryData, true);
            if (showTips)
                UIPopupTips.Show(Localization.GetText("CountryLog_2"));
        });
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
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqSetProvince, new CSReqSetProvince { Province = selectProvince }), msg =>
        {
            var set = msg?.Rsp?.SetProvince;
            if (!IsAccepted(msg, set))
                return;
            (PlayerInfo.Province, PlayerInfo.RefreshProvinceTime, ChangeProvinceNum) = (selectProvince, set!.NextTime, set.Times);
            NotifyProvinceChange(selectProvince, true);
            if (showTips)
                UIPopupTips.Show(Localization.GetText("CountryLog_2"));
        });
    }

    static void TakeCountry(CSRspBody rsp)
    {
        var set = rsp.UserCountrySet;
        (PlayerInfo.Country, PlayerInfo.refreshCountryTime, ChangeCountryNum) = (set.Country, set.RefreshCountryTime, set.ChangeCountryNumber);
        if (CfgCountryCode != "")
            return;
        CfgCountryCode = set.Country;
        ActivityManager.Instance.RspLogin(set);
        BagDataMgr.Instance.InitMallByMallTab(set.MallTabs);
    }

    static bool IsAccepted(CSTcpMsg? msg, object? record)
    {
        if (msg?.Rsp == null)
            UIPopupTips.Show(Localization.GetText("NetworkMsgTimeOut"));
        else if (msg.Rsp.ErrCode != RESULT.Success || record == null)
            UIPopupTips.Show(Localization.GetText("CountryLog_3"));
        else
            return true;
        return false;
    }
}
