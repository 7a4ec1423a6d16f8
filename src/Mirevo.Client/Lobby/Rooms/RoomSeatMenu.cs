namespace Mirevo.Client.Lobby;

/// <summary>What one can do with somebody in the room.</summary>
static class RoomSeatMenu
{
    const string Sprite = "ui_btn_icon";

    public static void Open(RoomBaseSlotInfo seat, RectNode place)
    {
        var (id, slot) = (seat.CurSlotUserId, seat.SlotNum);
        var menu = UIPopupButtonMenu.Show(place.Position);
        if (SelfPlayerInfo.IsSelf(id))
        {
            Add("Com_menu_LeaveRoom", AskToLeave);
            return;
        }
        Add("Com_menu_privateChat", () => UIChat.OpenUI(id));
        if (VoiceManager.Instance.EnableRoom4TeamByServer)
        {
            var isMute = VoiceManager.Instance.GetNVoiceForbidState(id);
            Add(isMute ? "Com_menu_UnMute" : "Com_menu_Mute", () => VoiceManager.Instance.SetGVocieForbidState(id, !isMute));
        }
        if (!TeamManager.Instance.IsCaptain(SelfPlayerInfo.UserId))
            return;
        Add("Com_menu_SetCaptain", () => TeamManager.Instance.ReqAppointCaption(id));
        Add("Com_menu_Kickoff", () => TeamManager.Instance.ReqKickOffPlayer(id, false, (uint)slot));

        void Add(string key, Action action) => menu.AddButton(Localization.GetText(key), Sprite, action);
    }

    public static void AskToLeave() => UIPopupDialog.Confirm(Localization.GetText("Create_Room_Tips_Content_5"), static () =>
    {
        if (TeamManager.Instance.HasTeam)
            TeamManager.Instance.ReqLeaveTeam(LeavePlatform);
    }, title: "Create_Room_Tips_14");

    /// <summary>Another program has opened the room: without this, it would lead the player back into it.</summary>
    static void LeavePlatform()
    {
        if (CommonPlatformManager.Instance.IsCommonPlatformRoomVaild)
            CommonPlatformManager.Instance.LeavePlatformRoom();
    }
}
