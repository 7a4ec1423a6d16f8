namespace Mirevo.Client.Lobby;

/// <summary>Changes that somebody made in the room.</summary>
public partial class TeamManager
{
    [CsTcpMsgCallback(CSMsgID.NtfTeamsubmode)]
    void NtfChangeCustomSubMode(CSTcpMsg msg)
    {
        if (msg.Ntf.TeamSubMode is { } notice)
            NotifyRoomSubMode(notice.SubMode);
    }

    void NotifyRoomSubMode(uint subMode)
    {
        if (subMode != CustomInfo.CustomSubModeUint)
        {
            ReqTeamReady(false);
            UIPopupTips.ShowLocalized("Create_Room_Tips_Content_27");
        }
        CustomInfo.SetCustomMode(subMode);
        OnRoomSubModeChange.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfBetonBounty)]
    void _OnNtfBetonty(CSTcpMsg msg)
    {
        CustomInfo.InitBetFromPlayerData(msg.Ntf.BetOnBounty?.BetData);
        NotifyTeamStatusChange();
    }

    /// <summary>The group's next match in a cup has its time.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfTngameEnd)]
    void OnCupGameEnd(CSTcpMsg msg)
    {
        if (msg.Ntf.TNGameEnd is not { NextGameStartTime: >= 0 } next || serverRoomInfo is not { } room)
            return;
        room.GameStartTime = (ulong)next.NextGameStartTime;
        TournamentMgr.Instance.GetTournamentPackInfoById(next.TournamentID)?.StatusInfo.GoTo(next.TournamentGameID);
        NotifyTeamStatusChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfTeamOp)]
    void NtfTeamOp(CSTcpMsg msg)
    {
        if (msg.Ntf.TeamOP is { OP: { } change } notice)
        {
            if (IsUnplayable(change.Setting))
            {
                ReqLeaveTeam();
                return;
            }
            Apply(change, notice);
        }
        var callback = _onRspCallback;
        _onRspCallback = null;
        callback?.Invoke();
        OnTeamOPNtf.Invoke();
    }

    /// <summary>An operation always comes with the record of its own kind; one without it is ignored.</summary>
    void Apply(TeamOP change, CSNtfTeamOP notice)
    {
        switch (change.Type)
        {
            case TEAMOP.Setting when IsRoom && change.Setting is { } setting:
                UpdateRoomSetting(setting);
                RequestName(setting.Name);
                break;
            case TEAMOP.SwitchGroup when change.ChangeGroup is { } move:
                CaptionChangeSlot(move);
                break;
            case TEAMOP.Appointleader when change.AppointLeader is { } chosen:
                UpdateCaptain(chosen.Pid);
                SetReady(change.PID, false);
                if (SelfPlayerInfo.IsSelf(change.PID))
                    ReqTeamReady(false);
                NotifyTeamStatusChange();
                break;
            case TEAMOP.RefreshSlot:
                UpdateRoomPlayerSlot(notice.SlotPlayers);
                break;
            case TEAMOP.SelfSwitchGroup when change.SelfChangeGroup is { } move:
                PlayerChangeSlot(change.PID, move);
                break;
            case TEAMOP.ChangeName when change.ChangeName is { } named:
                UpdateRoomName(named.Name);
                break;
            case TEAMOP.SwitchSlot when change.SwitchSlot is { } swap:
                SwitchSlot(swap);
                break;
            case TEAMOP.BetOnBounty when change.BetOnBounty is { } bet:
                CustomInfo.SetPlayerPutRewardNum(change.PID, bet.Num);
                NotifyTeamStatusChange();
                break;
        }
    }

    void RequestName(string current)
    {
        if (!IsCaptain(SelfPlayerInfo.UserId) || _cacheRoomName == "" || _cacheRoomName == current)
            return;
        var wanted = _cacheRoomName;
        _cacheRoomName = "";
        ReqChangeRoomName(wanted);
    }

    void PlayerChangeSlot(string pid, TeamOPSelfChangeGroup move)
    {
        var (from, to) = (CustomInfo.TryGetPlayerGroupByUserId(pid), (TEAMGROUP)move.GroupId);
        if (!IsCaptain(pid))
            ReadyToPlay(pid, from, to);
        CustomInfo.GetPlayerSlot(from, pid, out var slot);
        CustomInfo.ChangeSlotInfo(to, pid, move.Slot);
        OnRoomSlotChange.Invoke([new(pid, from, to, slot, move.Slot)]);
    }

    /// <summary>Whoever sits in the new place gets the old one.</summary>
    void CaptionChangeSlot(TeamOPChangeGroup move)
    {
        var (pid, from, to) = (move.Pid, CustomInfo.TryGetPlayerGroupByUserId(move.Pid), (TEAMGROUP)move.GroupId);
        CustomInfo.GetPlayerSlot(from, pid, out var oldSlot);
        if (!IsCaptain(pid))
            ReadyToPlay(pid, from, to);
        if (from == TEAMGROUP.TypeMaxNum)
        {
            AddRoomPlayer(pid, move.Slot, to);
            return;
        }
        if (CustomInfo.GetPlayerSlotInfoBySlot(from, oldSlot, "") is not { } a || CustomInfo.GetPlayerSlotInfoBySlot(to, move.Slot, "") is not { } b)
            return;
        var displaced = b.CurSlotUserId;
        CustomInfo.ChangeSlotInfo(to, pid, move.Slot);
        CustomInfo.ChangeSlotInfo(from, displaced, a.SlotNum);
        OnRoomSlotChange.Invoke([new(pid, from, to, a.SlotNum, move.Slot), new(displaced, to, from, b.SlotNum, a.SlotNum)]);
    }

    void SwitchSlot(TeamOPSwitchSlot swap)
    {
        var (groupOne, groupTwo) = ((TEAMGROUP)swap.GroupOne, (TEAMGROUP)swap.GroupTwo);
        if (CustomInfo.GetPlayerSlotInfoBySlot(groupOne, swap.SlotOne, swap.PlayerOne) is not { } a
            || CustomInfo.GetPlayerSlotInfoBySlot(groupTwo, swap.SlotTwo, swap.PlayerTwo) is not { } b)
            return;
        var (one, two) = (a.CurSlotUserId, b.CurSlotUserId);
        ReadyToPlay(one, groupOne, groupTwo);
        ReadyToPlay(two, groupTwo, groupOne);
        CustomInfo.ChangeSlotInfo(groupTwo, one, b.SlotNum);
        CustomInfo.ChangeSlotInfo(groupOne, two, a.SlotNum);
        OnRoomSlotChange.Invoke([new(one, groupOne, groupTwo, a.SlotNum, b.SlotNum), new(two, groupTwo, groupOne, b.SlotNum, a.SlotNum)]);
    }

    /// <summary>Whoever changes from watching to playing is ready.</summary>
    void ReadyToPlay(string userId, TEAMGROUP from, TEAMGROUP to)
    {
        if (SelfPlayerInfo.IsSelf(userId) && from != TEAMGROUP.TypeCompetotpr && to == TEAMGROUP.TypeCompetotpr)
            ReqTeamReady(true);
    }
}
