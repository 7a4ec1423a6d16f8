namespace Mirevo.Client.Lobby;

/// <summary>Asks for the password of a room.</summary>
[ResourceConfig("UI/Templates/Hall/CreateRoom/UIRoomListEnterPassword")]
[With<UIHallWorkshopRoomList>]
public class UIRoomListEnterPassword : UIClosableMenu<UIRoomListEnterPassword>
{
    public InputField InputField;

    uint _roomID;
    PVPMODE _roomMode;

    public static void ShowUI(uint roomId, PVPMODE mode)
    {
        ShowPopup();
        if (HasInstance)
            (Instance._roomID, Instance._roomMode) = (roomId, mode);
    }

    public void Join()
    {
        if (InputField.Text == "")
            UIPopupTips.ShowLocalized("ErrorCode_109");
        else
            TeamManager.Instance.CommonJoinTeam(new TeamManager.JoinTeamData { TeamId = _roomID, JoinType = JOINTEAMTYPE.Num,
                Pwd = InputField.Text }, _roomMode);
        InputField.Focus(); // a wrong word is corrected at once
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        InputField.OnSubmit.Add(_ => Join());
    }

    protected override void OnVisable() => InputField.Focus();
}
