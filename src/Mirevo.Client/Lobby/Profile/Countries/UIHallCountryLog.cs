namespace Mirevo.Client.Lobby;

/// <summary>The player's country. It is sent at once if the profile is open; otherwise the window that asks for it sends it.</summary>
[ResourceConfig("UI/Templates/Hall/CountryLog/UIHallCountryLog")]
[Until(Stay.Screen)]
public class UIHallCountryLog : CountryPicker<UIHallCountryLog>
{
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

    protected override void Choose(CountryData country) =>
        SelfPlayerInfo.ReqCountryLog(country, req: UIHallMainPlayer.HasInstance, showTips: false);
}
