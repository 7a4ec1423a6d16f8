namespace Mirevo.Client.App;

/// <summary>Sprites of the small icons beside a player's name.</summary>
public partial class PlayerInfo
{
    public string GetDeviceSprite => PlayerDeviceSprite.GetSpriteName(LastLoginDeviceType);

    public string GetCountrySprite => Country;

    public string GetVipSprite => ChannelVipType switch
    {
        CHANNELVIPTYPE.ChannelvipParlovip => "ui_ty_huiyuan",
        CHANNELVIPTYPE.ChannelvipParlosvip => "ui_ty_ico8",
        _ => "",
    };

    public bool GetParloVipTypeIsNone =>
        ChannelVipType == CHANNELVIPTYPE.ChannelvipNone || !OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ParloVipPrivilege);

    public string GetBootTypeSprite(bool needMinSprite) => LaunchType switch
    {
        LAUNCHTYPE.LaunchChirra => "ui_ty_ico9",
        LAUNCHTYPE.LaunchParlo => "dating-Parlo",
        _ => "",
    };

    public string GetBootTypeToHallMainSprite(bool isHallMain) => (CHANELTYPE)OrskParam.CurrentType switch
    {
        CHANELTYPE.Parlo => isHallMain ? "tequan-Parloqidong_01" : "ui_ty_ico7",
        CHANELTYPE.Cr => "ui_ty_ico6",
        _ => "",
    };

    /// <summary>Explains the bonus for starting the game from a messenger.</summary>
    public void OnBootTypeClick()
    {
        if (LaunchType == LAUNCHTYPE.LaunchChirra)
            UIPopupTips.Show(Localization.GetText(IsOwn ? "Boot_Self_1" : "Boot_1"));
        else if (LaunchType != LAUNCHTYPE.LaunchGame)
            UIPopupBootType.Instance?.Open(LaunchType);
    }
}
