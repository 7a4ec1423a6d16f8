namespace Mirevo.Client.Lobby;

/// <summary>The first screen of a new player.</summary>
[ResourceConfig("UI/Templates/Hall/SetUserName/UIHallSetUserName")]
public class UIHallSetUserName : NamingWindow<UIHallSetUserName>
{
    /// <summary>In UTF-8.</summary>
    const int LongestNameInBytes = 21;
    const float BadgeScale = .82f;

    protected override bool HasArea => base.HasArea || SelfPlayerInfo.PlayerInfo.Province != 0;

    public static void OpenUI(object? arg = null) => HallSetUserNameState.Enter(arg);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(SelfPlayerInfo.OnProvinceChange, OnProvinceChange);
    }

    /// <summary>In editions that don't ask for the country, sends the edition's own to the server.</summary>
    protected override void ProposeArea()
    {
        base.ProposeArea();
        if (AreaShown == CountryProvinceShowType.Province)
            OnProvinceChange(CfgDataMgr.Instance.GetCurrentProvince()?.ProvinceId ?? 0, req: false);
        if (AreaShown != CountryProvinceShowType.Country)
            SelfPlayerInfo.ReqCountryLog(curCountryData, req: true, showTips: false);
    }

    protected override string Cleaned(string name) => Util.PreprocessNickname(base.Cleaned(name), LongestNameInBytes);

    protected override void SendArea()
    {
        if (AreaShown != CountryProvinceShowType.Province)
            base.SendArea();
        else if (SelfPlayerInfo.PlayerInfo.Province == 0)
            SelfPlayerInfo.ReqSetProvince(curProvince, req: true, showTips: false);
    }

    void OnProvinceChange(uint province, bool req)
    {
        if (req)
            return;
        curProvince = province;
        ShowArea(BadgeScale);
    }
}
