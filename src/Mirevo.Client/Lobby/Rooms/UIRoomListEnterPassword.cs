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
        {
            UIPopupTips.ShowLocalized("ErrorCode_109");
            InputField.Focus();
        }
        else
            TeamManager.Instance.CommonJoinTeam(new TeamManager.JoinTeamData { TeamId = _roomID, JoinType = JOINTEAMTYPE.Num,
                Pwd = InputField.Text, Callback = OnAnswer }, _roomMode);
    }

    protected override void OnVisable() => InputField.Focus();

    /// <summary>A wrong word is corrected at once.</summary>
    void OnAnswer(RESULT result)
    {
        if (result != RESULT.Success && !IsDestroyed)
            InputField.Focus();
    }
}
