namespace Mirevo.Client.Lobby;

/// <summary>Lets the player choose a province, in editions that show provinces instead of countries.</summary>
/// <seealso cref="UIHallCountryLog"/>
[ResourceConfig("UI/Templates/Hall/CountryLog/UIHallProvinceLog")]
public class UIHallProvinceLog : UIMenu<UIHallProvinceLog>
{
    [Authored] ScrollViewFiller _scrollView;
    [Authored] UICountryLogRoot _countryItems;
    ProvinceData? _curProvinceData;

    public static void OpenUI(object? arg = null)
    {
        if (GlobalConfig.Instance.GetChannelConfig()?.CntPvcShowType != CountryProvinceShowType.Province)
            return;
        var wait = SelfPlayerInfo.PlayerInfo.RefreshProvinceTime - Util.GetSvrUtcTime();
        if (wait >= 0 && SelfPlayerInfo.ChangeProvinceNum >= (CfgDataMgr.Instance.CommonCfgInfo?.FreeChangeProvinceTimes ?? 0))
            UIPopupTips.Show(Localization.GetText("Account_ProvinceLog_1", Util.TimeToString((uint)wait, -1, true)));
        else
            ShowPopup();
    }

    public void OnBtnOk()
    {
        if (_curProvinceData is not { } province)
        {
            UIPopupTips.ShowLocalized("CountryLog_4");
            return;
        }
        var period = CfgDataMgr.Instance.CommonCfgInfo?.RefreshProvinceTime + Localization.GetText("Common_Day");
        UIPopupDialog.Confirm(Localization.GetText("Account_ProvinceLog_0", period), () =>
        {
            SelfPlayerInfo.ReqSetProvince(province.ProvinceId, req: UIHallMainPlayer.HasInstance, showTips: false);
            if (HasInstance)
                Instance.Close();
        }, title: "Common_Sure");
    }

    protected override void OnInitialize() => _countryItems.Node.SetActive(false);

    protected override void OnVisable() => UpdateItems(CfgDataMgr.ProvinceDataList);

    void UpdateItems(List<ProvinceData> provinces) => _countryItems.FillRows(_scrollView,
        provinces.Select(province => ProvinceLogItem.Creat(province, province.ProvinceId == _curProvinceData?.ProvinceId, OnLogItemClick)));

    void OnLogItemClick(ProvinceData province)
    {
        _curProvinceData = province;
        UpdateItems(CfgDataMgr.ProvinceDataList);
    }
}
