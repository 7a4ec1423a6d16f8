namespace Mirevo.Client.Lobby;

/// <summary>How a team begins, changes and ends.</summary>
public partial class TeamManager
{
    const string LastTeamKey = "AccountProfileLastTeamId", LastJoinTypeKey = "AccountProfileLastTeamJoinType",
        JoinTypeKey = "AccountProfilejoinTeamType", IsFriendKey = "AccountProfileisFriend";

    /// <summary>Called once, after the next answer to a request to leave.</summary>
    Action? _leaveCallBack;

    /// <summary>The team to return to after the next login; 0 for none. Setting it also keeps how the player had joined.</summary>
    public uint LastTeamId
    {
        get => AccountProfile.GetProfileUint(LastTeamKey, 0);
        set
        {
            AccountProfile.SetProfileUint(LastTeamKey, value);
            AccountProfile.SetProfileUint(LastJoinTypeKey, (uint)joinTeamType);
            AccountProfile.Save(); // the program may end at any time
        }
    }

    public JOINTEAMTYPE LastJoinType => (JOINTEAMTYPE)AccountProfile.GetProfileUint(LastJoinTypeKey, (uint)JOINTEAMTYPE.Tournament);

    public JOINTEAMTYPE joinTeamType
    {
        get => (JOINTEAMTYPE)AccountProfile.GetProfileUint(JoinTypeKey, 0);
        private set => AccountProfile.SetProfileUint(JoinTypeKey, (uint)value);
    }

    /// <summary>The player joined because of a friend.</summary>
    public bool isFriend
    {
        get => AccountProfile.GetProfileInt(IsFriendKey, 0) != 0;
        private set => AccountProfile.SetProfileInt(IsFriendKey, value ? 1 : 0);
    }

    /// <summary>Returns to the last team. The server refuses if it no longer exists.</summary>
    public void Login(CSRspLogin login)
    {
        ClearInvitations();
        ClearTeam(isClearLastTeam: false);
        if (LastTeamId != 0 && LastJoinType != JOINTEAMTYPE.Tournament)
            ReqJoinTeam(new JoinTeamData { TeamId = LastTeamId, JoinType = JOINTEAMTYPE.Reconnect, IsFriend = isFriend });
    }

    /// <summary>The player's own new team.</summary>
    public void CreateTeam(uint teamId, PVPMODE mode, string voiceId)
    {
        ClearData();
        if (mode != ModeMgr.Instance.CurrentMode) // choosing a mode would drop the chosen map
            ModeMgr.Instance.SetCurrentMode(mode);
        Begin(teamId, JOINTEAMTYPE.Invited, joinedFriend: false, SelfPlayerInfo.UserId ?? "");
        AddMember(CaptainId!);
        VoiceId = voiceId;
        VoiceManager.Instance.InitNVoice4Team("CreateTeam");
        NotifyTeamStatusChange();
    }

    public void JoinTeam(CSRspJoinTeam record)
    {
        ClearData();
        Begin(record.TeamId, record.JoinType, record.IsFriend, record.Captain);
        if (IsUnplayable(record.Setting))
        {
            ReqLeaveTeam();
            return;
        }
        ModeMgr.Instance.SetCurrentMode(record.Mode);
        if (IsRoom)
        {
            InitRoom(record.Setting, record.SlotPlayers);
            CustomInfo.InitBetFromPlayerData(record.BetData);
        }
        else if (WorkshopUtility.CheckTeamOPSettingIsWorkshop(record.Setting))
            WorkshopMgr.Instance.SetCurWorshopMap(record.Setting.Workshop.MapId, record.Setting.Workshop.SubMapId);
        if (record.Captain != "") // rooms of tournaments have none
            AddMember(record.Captain);
        foreach (var id in record.Ids)
            Welcome(id);
        foreach (var id in record.ReadyIds)
            SetReady(id, true);
        ShowTeam(record);
        VoiceId = record.VoiceId;
        ReadyAfterJoining(record.JoinType);
        VoiceManager.Instance.InitNVoice4Team("JoinTeam");
        NotifyTeamStatusChange();
    }

    /// <summary>Forgets the team without telling the server or anybody else.</summary>
    public void ClearData()
    {
        if (HasTeam)
            VoiceManager.Instance.QuitTeamRoom();
        (TeamId, Status, VoiceId, serverRoomInfo) = (0, eTeamStatus.Invalid, "", null);
        ModeMgr.Instance.UpdateCurrentMode();
        CaptainId = null;
        _memberIds.Clear();
        ReadyIds.Clear();
        ClearRoomData();
    }

    /// <summary>Forgets the team after it ended, without telling the server.</summary>
    /// <param name="isClearLastTeam">Don't return to it after the next login.</param>
    public void ClearTeam(bool isClearLastTeam)
    {
        if (isClearLastTeam)
            LastTeamId = 0;
        ClearData();
        NotifyTeamStatusChange();
    }

    public void AddMember(string userId)
    {
        if (MemberIds.Contains(userId) || IsRoom && CustomInfo.TryGetPlayerGroupByUserId(userId) != TEAMGROUP.TypeCompetotpr)
            return;
        MemberIds.Add(userId);
    }

    /// <param name="newCaptainId">Empty if the captain stays.</param>
    public void RemoveMember(string userId, string? newCaptainId)
    {
        MemberIds.Remove(userId);
        if (PlayerInfoManager.Instance.GetPlayerInfo(userId, true) is { Status: PLAYERSTATUS.Team } info)
        {
            info.Status = PLAYERSTATUS.Hall;
            info.NotifyChange();
        }
        if (string.IsNullOrEmpty(newCaptainId))
            return;
        CaptainId = newCaptainId;
        if (SelfPlayerInfo.IsSelf(newCaptainId))
            ReadyIds.Remove(newCaptainId);
        MemberIds.Remove(newCaptainId);
        AddMember(newCaptainId);
    }

    /// <param name="callback">Called after the player has left.</param>
    public void ReqLeaveTeam(Action? callback = null)
    {
        if (CMatch.ExpectSec > 0)
        {
            Refuse("Mode_Tips_7");
            return;
        }
        _leaveCallBack = callback;
        UIScreenLock.Add(CSMsgID.ReqLeaveTeam, LockTime, true);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqLeaveTeam), RspLeaveTeam);
    }

    /// <param name="slot">Place of a computer player.</param>
    public void ReqKickOffPlayer(string userId, bool isAi, uint slot) => HallConnector.SendMsg(
        new CSTcpMsg(CSMsgID.ReqKickoffTeamPlayer, new CSReqKickOffTeamPlayer { Id = userId, IsAI = isAi, Slot = isAi ? slot : 0 }), canRepeat: true);

    void Begin(uint teamId, JOINTEAMTYPE joinType, bool joinedFriend, string captain)
    {
        TeamId = LastTeamId = teamId;
        joinTeamType = joinType;
        isFriend = joinedFriend;
        CaptainId = captain;
    }

    /// <summary>Melee is played alone, and maps only while they are open.</summary>
    static bool IsUnplayable(TeamOPSetting? setting) => setting?.SubMode >= CustomInfoData.FirstMeleeRule
        || WorkshopUtility.CheckTeamOPSettingIsWorkshop(setting) && !SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.SwitchOpenplat, bShowTips: false);

    void Welcome(string id)
    {
        AddMember(id);
        if (PlayerInfoManager.Instance.GetPlayerInfo(id, true) is not { } info)
            return;
        info.Status = PLAYERSTATUS.Team;
        info.CheckUpdateStatus(true);
        if (!info.IsCurrSeason)
            info.CheckUpdateBaseInfo(false);
        info.NotifyChange();
    }

    void ShowTeam(CSRspJoinTeam record)
    {
        if (record.JoinType == JOINTEAMTYPE.Tournament)
        {
            foreach (var seat in record.SlotPlayers)
            {
                AddMember(seat.Id);
                if (seat.IsAI)
                    SetReady(seat.Id, true);
            }
            serverRoomInfo = record.RoomInfo;
            HallCreateTournamentRoomState.Enter();
        }
        else if (IsRoom)
            OpenRoom();
        else
            LeaveRoomScreen();
    }

    void RspLeaveTeam(CSTcpMsg? msg)
    {
        UIScreenLock.Remove(CSMsgID.ReqLeaveTeam);
        var callback = _leaveCallBack;
        _leaveCallBack = null;
        if (msg == null)
        {
            // Nobody knows whether the server heard it. Staying is safe: if it did, its notice ends the team here, too.
            UIPopupTips.ShowTimeOut("NetworkMsgTimeOut");
            return;
        }
        ShowPopupTips("Team_23", false, false);
        ClearTeam(isClearLastTeam: true);
        callback?.Invoke();
    }
}
