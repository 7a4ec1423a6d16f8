using Google.Protobuf.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>What somebody can change in a room. The change itself comes as news for the whole team.</summary>
sealed class RoomRequests(TeamManager team)
{
    /// <summary>Called once, after the next change in the room.</summary>
    Action? _changed;

    /// <summary>The name in the last request for new rules: the server may need a request of its own for it.</summary>
    string _wantedName = "";

    public void ChangeRules(TeamOPSetting setting, Action? changed)
    {
        (_changed, _wantedName) = (changed, setting.Name);
        Send(new TeamOP { Type = TEAMOP.Setting, Setting = setting });
    }

    public void Rename(string name) => Send(new TeamOP { Type = TEAMOP.ChangeName, ChangeName = new TeamOPChangeName { Name = name } });

    /// <summary>The new rules have come, with this name.</summary>
    public void RenameIfWanted(string current)
    {
        if (!team.IsCaptain(SelfPlayerInfo.UserId) || _wantedName == "" || _wantedName == current)
            return;
        var wanted = _wantedName;
        _wantedName = "";
        Rename(wanted);
    }

    /// <summary>The captain seats somebody else.</summary>
    public void Seat(string player, int slot, TEAMGROUP group) =>
        Send(new TeamOP { Type = TEAMOP.SwitchGroup,
            ChangeGroup = new TeamOPChangeGroup { Pid = player, Slot = slot, GroupId = (int)group } });

    public void SitDown(int slot, TEAMGROUP group) =>
        Send(new TeamOP { Type = TEAMOP.SelfSwitchGroup,
            SelfChangeGroup = new TeamOPSelfChangeGroup { Slot = slot, GroupId = (int)group } });

    public void Swap(RoomBaseSlotInfo one, RoomBaseSlotInfo two) => Send(new TeamOP
    {
        Type = TEAMOP.SwitchSlot,
        SwitchSlot = new TeamOPSwitchSlot
        {
            GroupOne = (int)one.BelongArea, PlayerOne = one.CurSlotUserId, SlotOne = one.SlotNum,
            GroupTwo = (int)two.BelongArea, PlayerTwo = two.CurSlotUserId, SlotTwo = two.SlotNum,
        },
    });

    /// <summary>Shuffles the seats of the players.</summary>
    public void Shuffle() => Send(new TeamOP { Type = TEAMOP.RefreshSlot, PID = SelfPlayerInfo.UserId });

    public void Appoint(string captain) =>
        Send(new TeamOP { Type = TEAMOP.Appointleader, AppointLeader = new TeamOPAppointLeader { Pid = captain } });

    public void Stake(int amount) =>
        Send(new TeamOP { Type = TEAMOP.BetOnBounty, PID = SelfPlayerInfo.UserId, BetOnBounty = new TeamBetOnBounty { Num = amount } });

    public void Send(TeamOP change) => Hall.Ask(new CSReqTeamOP { OP = change }, ended: answer =>
    {
        if (answer?.Rsp.ErrCode != RESULT.Success)
            _changed = null;
    });

    /// <summary>Something has changed in the room.</summary>
    public void TellChanged()
    {
        var changed = _changed;
        _changed = null;
        changed?.Invoke();
    }

    /// <param name="isAuto">The room fills itself, so nobody has to wait.</param>
    /// <param name="ended">Gets the result; null without an answer.</param>
    public static void AddComputerPlayer(bool isAuto, int slot, Action<RESULT?>? ended)
    {
        if (HallConnector.Instance.Network.IsWaittingMsg(CSMsgID.RspAddAiToTeam))
            return;
        Hall.Ask(new CSReqAddAiToTeam { Slot = slot }, refused: static reply =>
        {
            if (reply.ErrCode == RESULT.TeamPvping)
                UIPopupTips.ShowLocalized("Create_Room_Tips_Content_6");
            else if (reply.ErrCode == RESULT.TeamPlayersFull)
                UIPopupTips.ShowLocalized("Create_Room_Tips_9");
        }, ended: answer => ended?.Invoke(answer?.Rsp.ErrCode), quiet: isAuto);
    }

    /// <summary>Finds a room by its number.</summary>
    /// <param name="found">Gets null if there is none, which the player is told.</param>
    public static void Search(uint teamId, Action<TeamBaseInfo?> found) =>
        Hall.Ask(new CSReqSearchTeam { TeamId = teamId }, (CSRspSearchTeam answer) =>
        {
            if (answer.BaseInfo == null)
                UIPopupTips.ShowLocalized("Create_Room_Tips_7");
            found(answer.BaseInfo);
        });

    /// <param name="map">0 for all rooms.</param>
    public static void List(int map, Action<RepeatedField<TeamBaseInfo>>? found) =>
        Hall.Ask(new CSReqOBTeamInfo { MapID = map }, (CSRspOBTeamInfo rooms) => found?.Invoke(rooms.BaseInfo));
}
