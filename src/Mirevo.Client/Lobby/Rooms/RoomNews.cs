namespace Mirevo.Client.Lobby;

/// <summary>Changes that somebody made in the room.</summary>
sealed class RoomNews(TeamManager team, RoomRequests requests)
{
    [CsTcpMsgCallback(CSMsgID.NtfTeamsubmode)]
    void NtfChangeCustomSubMode(CSNtfTeamSubMode notice)
    {
        if (notice.SubMode != team.CustomInfo.CustomSubModeUint)
        {
            team.ReqTeamReady(false);
            UIPopupTips.ShowLocalized("Create_Room_Tips_Content_27");
        }
        team.CustomInfo.SetCustomMode(notice.SubMode);
        team.OnRoomSubModeChange.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfBetonBounty)]
    void OnNtfBetonty(CSTcpMsg msg)
    {
        team.CustomInfo.InitBetFromPlayerData(msg.Ntf.BetOnBounty?.BetData);
        team.NotifyTeamStatusChange();
    }

    /// <summary>The group's next match in a cup has its time.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfTngameEnd)]
    void OnCupGameEnd(CSNtfTNGameEnd next)
    {
        if (next.NextGameStartTime < 0 || team.serverRoomInfo is not { } room)
            return;
        room.GameStartTime = (ulong)next.NextGameStartTime;
        TournamentMgr.Instance.GetTournamentPackInfoById(next.TournamentID)?.StatusInfo.UpdateCurGameId(next.TournamentGameID);
        team.NotifyTeamStatusChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfTeamOp)]
    void NtfTeamOp(CSTcpMsg msg)
    {
        if (msg.Ntf.TeamOP is { OP: { } change } notice)
        {
            if (TeamManager.IsUnplayable(change.Setting))
            {
                team.ReqLeaveTeam();
                return;
            }
            Apply(change, notice);
        }
        requests.TellChanged();
        team.OnTeamOPNtf.Invoke();
    }

    /// <summary>An operation always comes with the record of its own kind; one without it is ignored.</summary>
    void Apply(TeamOP change, CSNtfTeamOP notice)
    {
        switch (change.Type)
        {
            case TEAMOP.Setting when team.IsRoom && change.Setting is { } setting:
                team.UpdateRoomSetting(setting);
                requests.RenameIfWanted(setting.Name);
                break;
            case TEAMOP.SwitchGroup when change.ChangeGroup is { } move:
                Seat(move);
                break;
            case TEAMOP.Appointleader when change.AppointLeader is { } chosen:
                team.UpdateCaptain(chosen.Pid);
                team.SetReady(change.PID, false);
                if (SelfPlayerInfo.IsSelf(change.PID))
                    team.ReqTeamReady(false);
                team.NotifyTeamStatusChange();
                break;
            case TEAMOP.RefreshSlot:
                team.UpdateRoomPlayerSlot(notice.SlotPlayers);
                break;
            case TEAMOP.SelfSwitchGroup when change.SelfChangeGroup is { } move:
                SitDown(change.PID, move);
                break;
            case TEAMOP.ChangeName when change.ChangeName is { } named:
                team.UpdateRoomName(named.Name);
                break;
            case TEAMOP.SwitchSlot when change.SwitchSlot is { } swap:
                Swap(swap);
                break;
            case TEAMOP.BetOnBounty when change.BetOnBounty is { } bet:
                team.CustomInfo.SetPlayerPutRewardNum(change.PID, bet.Num);
                team.NotifyTeamStatusChange();
                break;
        }
    }

    void SitDown(string pid, TeamOPSelfChangeGroup move)
    {
        var (room, to) = (team.CustomInfo, (TEAMGROUP)move.GroupId);
        var from = room.TryGetPlayerGroupByUserId(pid);
        if (!team.IsCaptain(pid))
            ReadyToPlay(pid, from, to);
        room.GetPlayerSlot(from, pid, out var slot);
        room.ChangeSlotInfo(to, pid, move.Slot);
        team.OnRoomSlotChange.Invoke([new(pid, from, to, slot, move.Slot)]);
    }

    /// <summary>Whoever sits in the new place gets the old one.</summary>
    void Seat(TeamOPChangeGroup move)
    {
        var (room, pid, to) = (team.CustomInfo, move.Pid, (TEAMGROUP)move.GroupId);
        var from = room.TryGetPlayerGroupByUserId(pid);
        room.GetPlayerSlot(from, pid, out var oldSlot);
        if (!team.IsCaptain(pid))
            ReadyToPlay(pid, from, to);
        if (from == TEAMGROUP.TypeMaxNum)
        {
            team.AddRoomPlayer(pid, move.Slot, to);
            return;
        }
        if (room.GetPlayerSlotInfoBySlot(from, oldSlot, "") is not { } a || room.GetPlayerSlotInfoBySlot(to, move.Slot, "") is not { } b)
            return;
        var displaced = b.CurSlotUserId;
        room.ChangeSlotInfo(to, pid, move.Slot);
        room.ChangeSlotInfo(from, displaced, a.SlotNum);
        team.OnRoomSlotChange.Invoke([new(pid, from, to, a.SlotNum, move.Slot), new(displaced, to, from, b.SlotNum, a.SlotNum)]);
    }

    void Swap(TeamOPSwitchSlot swap)
    {
        var (room, groupOne, groupTwo) = (team.CustomInfo, (TEAMGROUP)swap.GroupOne, (TEAMGROUP)swap.GroupTwo);
        if (room.GetPlayerSlotInfoBySlot(groupOne, swap.SlotOne, swap.PlayerOne) is not { } a
            || room.GetPlayerSlotInfoBySlot(groupTwo, swap.SlotTwo, swap.PlayerTwo) is not { } b)
            return;
        var (one, two) = (a.CurSlotUserId, b.CurSlotUserId);
        ReadyToPlay(one, groupOne, groupTwo);
        ReadyToPlay(two, groupTwo, groupOne);
        room.ChangeSlotInfo(groupTwo, one, b.SlotNum);
        room.ChangeSlotInfo(groupOne, two, a.SlotNum);
        team.OnRoomSlotChange.Invoke([new(one, groupOne, groupTwo, a.SlotNum, b.SlotNum),
            new(two, groupTwo, groupOne, b.SlotNum, a.SlotNum)]);
    }

    /// <summary>Whoever changes from watching to playing is ready.</summary>
    void ReadyToPlay(string userId, TEAMGROUP from, TEAMGROUP to)
    {
        if (SelfPlayerInfo.IsSelf(userId) && from != TEAMGROUP.TypeCompetotpr && to == TEAMGROUP.TypeCompetotpr)
            team.ReqTeamReady(true);
    }
}
