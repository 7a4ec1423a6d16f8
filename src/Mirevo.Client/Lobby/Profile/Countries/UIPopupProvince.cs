/*
 * Shows a suggested province and sends it to the server when the player agrees. The suggestion is
 * read when the window appears and replaced whenever OnProvinceChange reports another, for example
 * after a choice in the province window.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Asks the player to confirm the suggested province.</summary>
[ResourceConfig("UI/Templates/Hall/CountryLog/UIPopupProvince"), AutoCreateSingleton]
[Until(Stay.Screen)]
public class UIPopupProvince : UIMenu<UIPopupProvince>
{
    const float BadgeScale = .82f;

    public Image picCountry;

    uint _selectProvince;

    public void OnChooseProvinceClick() => UIHallProvinceLog.OpenUI();

    public void OnSureCountryClick()
    {
        SelfPlayerInfo.ReqSetProvince(_selectProvince, req: true, showTips: false);
        Close();
    }

    protected override void OnInitialize() => When(SelfPlayerInfo.OnProvinceChange, OnProvinceChange);

    /// <summary>
    /// Without a current province the suggestion is 0.
    /// </summary>
    protected override void OnVisable() => OnProvinceChange(CfgDataMgr.Instance.GetCurrentProvince()?.ProvinceId ?? 0, req: false);

    void OnProvinceChange(uint province, bool req)
    {
        _selectProvince = province;
        Util.SetAreaIdentifySprite(picCountry, "", province, Util.ProvinceIconStyleType.big, BadgeScale);
    }
}
