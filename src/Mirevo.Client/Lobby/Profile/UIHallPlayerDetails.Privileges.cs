namespace Mirevo.Client.Lobby;

/// <summary>What the player gets for starting the game from a messenger, and as a member of its club. Not in all editions.</summary>
public partial class UIHallPlayerDetails
{
    [Authored] Node _chirraIcon, _bootType;
    [Authored] Image _bootTypeIcon, _parloVipIcon;
    [Authored] Text _bootTypeText;

    public static void ExplainAllStarts() => UIPopupBootType.OpenUI();

    public static void OpenClub() => AppUtil.OpenUrl(OrskUrl.Instance.ParloVip, 0);

    public void ExplainStart() => _playerInfo?.OnBootTypeClick();

    void ShowPrivileges(PlayerInfo player)
    {
        var isOpen = OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_DoublePlatformPrivilege);
        var messenger = (CHANELTYPE)OrskParam.CurrentType;
        _chirraIcon.SetActive(isOpen && player.LaunchType == LAUNCHTYPE.LaunchChirra);
        _bootType.SetActive(isOpen && isManPlayer && messenger is (CHANELTYPE.Parlo or CHANELTYPE.Cr));
        _parloVipIcon.Node.SetActive(isOpen && messenger == CHANELTYPE.Parlo && !player.GetParloVipTypeIsNone);
        if (_parloVipIcon.Node.ActiveSelf)
            _parloVipIcon.SetSpriteDynamic(player.GetVipSprite);
        if (!_bootType.ActiveSelf)
            return;
        _bootTypeIcon.SetSpriteDynamic(player.GetBootTypeToHallMainSprite(isHallMain: false));
        _bootTypeIcon.Get<GrayGraphics>()!.SetGray(messenger == CHANELTYPE.Parlo && player.LaunchType != LAUNCHTYPE.LaunchParlo);
        _bootTypeText.Content = Localization.GetText(messenger == CHANELTYPE.Parlo ? "Boot_Popup_Title_2" : "Boot_Popup_Title_1");
    }
}
