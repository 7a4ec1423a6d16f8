namespace Mirevo.Client.Lobby;

/// <summary>An open room in the list.</summary>
public class RoomListItem : UILink, IScrollViewFillItem
{
    public Text TxtRoomID, TxtCaptainName, TxtModeName, TxtPlayerCount;
    public Node ImgLock;

    TeamBaseInfo? _room;

    public override void Initialize() => When(WorkshopMgr.Instance.OnCommonBaseDataChangeCallback, ShowMode);

    public void SetFillParam(object? p, int idx)
    {
        if (p is not TeamBaseInfo room)
            return;
        _room = room;
        TxtRoomID.Content = Localization.GetText("Room_ListNumber", room.TeamId);
        TxtCaptainName.Content = room.Name;
        TxtPlayerCount.Content = $"{room.CompetotperNum}/{room.CompetotperTotalNum}";
        ImgLock.SetActive(room.HasPwd);
        ShowMode();
    }

    void ShowMode()
    {
        if (_room != null)
            TxtModeName.Content = _room.WSSetting is { MapId: not 0 } map
                ? WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(map.MapId, true)?.Name ?? ""
                : CfgDataMgr.Instance.GetModeName((uint)_room.SubMode);
    }

    public void Join()
    {
        if (_room is not { } room)
            return;
        if (room.HasPwd)
            UIRoomListEnterPassword.ShowUI((uint)room.TeamId, room.Mode);
        else
            TeamManager.Instance.CommonJoinTeam(new TeamManager.JoinTeamData
            {
                TeamId = (uint)room.TeamId, JoinType = JOINTEAMTYPE.Num, MapId = room.WSSetting?.MapId ?? 0, SubMapId = room.WSSetting?.SubMapId ?? 0,
            }, room.Mode);
    }
}
