using Google.Protobuf.Collections;

namespace Mirevo.Client.Lobby;

public partial class TeamManager
{
    /// <summary>Called once, after the next change in the room.</summary>
    Action? _onRspCallback;

    /// <summary>The name in the last request for new rules: the server may need a request of its own for it.</summary>
    string _cacheRoomName = "";

    public void ReqChangeRoomSetting(TeamOPSetting setting, Action? callback)
    {
        _onRspCallback = callback;
        _cacheRoomName = setting.Name;
        Send(new TeamOP { Type = TEAMOP.Setting, Setting = setting });
    }

    /// <summary>The captain seats somebody else.</summary>
    public void ReqSwitchGroup(string player, int targetSlot, TEAMGROUP group) =>
        Send(new TeamOP { Type = TEAMOP.SwitchGroup, ChangeGroup = new TeamOPChangeGroup { Pid = player, Slot = targetSlot, GroupId = (int)group } });

    public void ReqAppointCaption(string userId) =>
        Send(new TeamOP { Type = TEAMOP.Appointleader, AppointLeader = new TeamOPAppointLeader { Pid = userId } });

    /// <summary>Shuffles the seats of the players.</summary>
    public void ReqRefreshSlot() => Send(new TeamOP { Type = TEAMOP.RefreshSlot, PID = SelfPlayerInfo.UserId });

    public void ReqChangeSelfSlot(int slot, TEAMGROUP group) =>
        Send(new TeamOP { Type = TEAMOP.SelfSwitchGroup, SelfChangeGroup = new TeamOPSelfChangeGroup { Slot = slot, GroupId = (int)group } });

    public void ReqOpInviteTeam() => Send(new TeamOP { Type = TEAMOP.InviteJoinTeam });

    public void ReqChangeRoomName(string name) =>
        Send(new TeamOP { Type = TEAMOP.ChangeName, ChangeName = new TeamOPChangeName { Name = name } });

    public void ReqSwitchSlot(RoomBaseSlotInfo slotOne, RoomBaseSlotInfo slotTwo) => Send(new TeamOP
    {
        Type = TEAMOP.SwitchSlot,
        SwitchSlot = new TeamOPSwitchSlot
        {
            GroupOne = (int)slotOne.BelongArea, PlayerOne = slotOne.CurSlotUserId, SlotOne = slotOne.SlotNum,
            GroupTwo = (int)slotTwo.BelongArea, PlayerTwo = slotTwo.CurSlotUserId, SlotTwo = slotTwo.SlotNum,
        },
    });

    public void ReqTeamBetOnBounty(int num) =>
        Send(new TeamOP { Type = TEAMOP.BetOnBounty, PID = SelfPlayerInfo.UserId, BetOnBounty = new TeamBetOnBounty { Num = num } });

    /// <summary>Keeps the player's choice until the rules are sent.</summary>
    public void ReqChangeCustomSubMode(uint modeUint) => CustomInfo.CustomSubModeUint = modeUint;

    /// <param name="isAuto">The room fills itself, so nobody has to wait.</param>
    /// <param name="callback">Called with the result; null without an answer.</param>
    public void ReqAddRoomAI(bool isAuto, int slot, Action<RESULT?>? callback)
    {
        if (HallConnector.Instance.Network.IsWaittingMsg(CSMsgID.RspAddAiToTeam))
            return;
        if (!isAuto)
            UIScreenLock.Add(CSMsgID.ReqAddAiToTeam, LockTime, true);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqAddAiToTeam, new CSReqAddAiToTeam { Slot = slot }), msg =>
        {
            UIScreenLock.Remove(CSMsgID.ReqAddAiToTeam);
            if (msg?.Rsp.ErrCode is RESULT.TeamPvping)
                UIPopupTips.ShowLocalized("Create_Room_Tips_Content_6");
            else if (msg?.Rsp.ErrCode is RESULT.TeamPlayersFull)
                UIPopupTips.ShowLocalized("Create_Room_Tips_9");
            callback?.Invoke(msg?.Rsp.ErrCode);
        }, canRepeat: true);
    }

    /// <summary>Finds a room by its number. A failure only shows a message.</summary>
    public void ReqSearchRoom(uint teamId, Action<TeamBaseInfo> callback)
    {
        UIScreenLock.Add(CSMsgID.ReqSearchTeam, LockTime, true);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqSearchTeam, new CSReqSearchTeam { TeamId = teamId }), msg =>
        {
            UIScreenLock.Remove(CSMsgID.ReqSearchTeam);
            if (msg?.Rsp.ErrCode != RESULT.Success)
                return;
            if (msg.Rsp.SearchTeam?.BaseInfo is { } room)
                callback(room);
            else
                UIPopupTips.ShowLocalized("Create_Room_Tips_7");
        }, autoDiscernError: true);
    }

    /// <param name="mapID">0 for all rooms.</param>
    public void ReqRoomList(int mapID, Action<RepeatedField<TeamBaseInfo>>? callback)
    {
        UIScreenLock.Add(CSMsgID.ReqObTeamInfo, LockTime, true);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqObTeamInfo, new CSReqOBTeamInfo { MapID = mapID }), msg =>
        {
            UIScreenLock.Remove(CSMsgID.ReqObTeamInfo);
            if (msg?.Rsp is { ErrCode: RESULT.Success, OBTeamInfo: { } rooms })
                callback?.Invoke(rooms.BaseInfo);
        }, autoDiscernError: true);
    }

    /// <summary>What has changed comes as news for the whole team.</summary>
    void Send(TeamOP change) => Hall.Ask(new CSReqTeamOP { OP = change }, ended: answer =>
    {
        if (answer?.Rsp.ErrCode != RESULT.Success)
            _onRspCallback = null;
    });
}
