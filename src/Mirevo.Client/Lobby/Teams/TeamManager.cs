namespace Mirevo.Client.Lobby;

/// <summary>
/// The player's team. A custom room is a team, too: one with seats and rules of its own. Each of its houses does one thing; others reach
/// them through the members below.
/// </summary>
public partial class TeamManager : Singleton<TeamManager>, IPlayerData, ITeam
{
    const float UpdateInterval = 1;

    /// <summary>Raised when anything about the team has changed.</summary>
    public readonly Signal RefreshTeamStatus = new();

    /// <summary>Raised with a member's id when something about that member has changed.</summary>
    public readonly Signal<string> TeamMemberInfoChangeDlg = new();

    /// <summary>Raised with the id of a player who has left or was thrown out.</summary>
    public readonly Signal<string> MemberLeftDlg = new();

    /// <summary>The captain or the server has chosen what is played.</summary>
    public readonly Signal ModeChosenDlg = new();

    /// <summary>Where the windows of a room keep its mode while the player chooses another.</summary>
    public uint roomSettingMode;

    readonly TeamMembers _members;
    readonly TeamJoining _joining;
    readonly TeamModes _modes;
    readonly ReceivedInvites _received;
    readonly SentInvites _sent;
    readonly MessengerInvites _messenger;
    readonly RoomRequests _room;
    readonly TeamUpkeep _upkeep;

    /// <summary>The houses that hear from the server.</summary>
    readonly object[] _listeners;

    public TeamManager()
    {
        _members = new(this);
        _joining = new(this);
        _modes = new(this);
        _received = new(this);
        _sent = new(this);
        _messenger = new(this);
        _room = new(this);
        _upkeep = new(this);
        _listeners = [_modes, _received, _sent, new TeamNews(this, _upkeep), new RoomNews(this, _room)];
    }

    /// <summary>0 if the player has no team.</summary>
    public uint TeamId { get; private set; }

    public eTeamStatus Status { get; internal set; }

    /// <summary>Name of the team's voice room.</summary>
    public string VoiceId { get; private set; } = "";

    /// <summary>The room of a tournament; null for all others.</summary>
    public TournamentRoom? serverRoomInfo { get; set; }

    public bool HasTeam => TeamId != 0;

    /// <summary>The player is in a team or room.</summary>
    public bool IsValid => HasTeam;

    /// <summary>The team is a room.</summary>
    public bool IsRoom => ModeMgr.Instance.CurrentMode == PVPMODE.Custom;

    /// <summary>Nobody is captain there: the tournament starts the matches.</summary>
    public bool IsInTournamentRoom => HasTeam && serverRoomInfo != null;

    /// <summary>The player watches somebody else's match.</summary>
    public bool IsWatching => OnlineState.InMatch && BattleLogicHelper.CreateInfo is { IsWatch: true };

    public override void Initialize()
    {
        OnlineState.Team = this;
        AtEnd(static () => OnlineState.Team = null);
        foreach (var listener in _listeners)
            AtEnd(HallConnector.Instance.Network.RegisterMsgCallback(listener));
        Repeat(OnUpdate, 0, UpdateInterval);
    }

    /// <summary>Returns to the last team. The server refuses if it no longer exists.</summary>
    public void Login(CSRspLogin login)
    {
        _received.Clear();
        _sent.Pauses.Clear();
        _messenger.Pauses.Clear();
        if (IsInTournamentRoom)
            ShowPopupTips("Tournament_ComeBack", false, true); // nobody is led back there
        if (!HasTeam || IsInTournamentRoom)
            ClearTeam(isClearLastTeam: false);
        if (LastTeamId != 0 && LastJoinType != JOINTEAMTYPE.Tournament)
            _joining.Return();
    }

    /// <summary>While it is still known whose mode has to be kept.</summary>
    [Order(-1)]
    public void Logout() => ClearData();

    /// <summary>The player's own new team.</summary>
    public void CreateTeam(uint teamId, PVPMODE mode, string voiceId)
    {
        ClearData();
        if (mode == PVPMODE.Custom || ModeMgr.Instance.CurrentPvpType != ePvpType.Workshop) // choosing a mode would drop the chosen map
            ModeMgr.Instance.SetCurrentMode(mode);
        Begin(teamId, mode, JOINTEAMTYPE.Invited, joinedFriend: false, SelfPlayerInfo.UserId ?? "");
        AddMember(CaptainId!);
        VoiceId = voiceId;
        VoiceManager.Instance.InitNVoice4Team("CreateTeam");
        NotifyTeamStatusChange();
    }

    public void JoinTeam(CSRspJoinTeam record)
    {
        ClearData();
        Begin(record.TeamId, record.Mode, record.JoinType, record.IsFriend, record.Captain);
        if (IsUnplayable(record.Setting))
        {
            ReqLeaveTeam();
            return;
        }
        if (record.JoinType != JOINTEAMTYPE.Tournament) // a cup leaves alone what the player has chosen
            Play(record);
        if (record.Captain != "") // rooms of tournaments have none
            AddMember(record.Captain);
        foreach (var id in record.Ids)
            Welcome(id);
        foreach (var id in record.ReadyIds)
            SetReady(id, true);
        if (record.JoinType == JOINTEAMTYPE.Tournament)
            EnterCupRoom(record);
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
        _members.Clear();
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

    public void NotifyTeamStatusChange() => RefreshTeamStatus.Invoke();

    public void NotifyTeamMemberInfoChangeNotify(string userId) => TeamMemberInfoChangeDlg.Invoke(userId);

    /// <summary>Shows a message, but only in the lobby.</summary>
    public void ShowPopupTips(string key, bool positiveAudio, bool negativeAudio)
    {
        if (HallState.IsInstanceActive)
            UIPopupTips.ShowLocalized(key, positiveFeedbackAudio: positiveAudio, negativeFeedbackAudio: negativeAudio);
    }

    /// <summary>Melee is played alone, and maps only while they are open.</summary>
    internal static bool IsUnplayable(TeamOPSetting? setting) => setting?.SubMode >= BattleCreateInfo.FirstMeleeRule
        || WorkshopUtility.CheckTeamOPSettingIsWorkshop(setting)
        && !SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.SwitchOpenplat, bShowTips: false);

    internal void ReadyIfAllowed() =>
        ReqTeamReady(!CPunishment.IsPunishmentByTypeByMode(PUNISHMENTTYPE.ForbidPlayGame, "", ModeMgr.Instance.CurrentMode));

    void Begin(uint teamId, PVPMODE mode, JOINTEAMTYPE joinType, bool joinedFriend, string captain)
    {
        (joinTeamType, isFriend) = (joinType, joinedFriend);
        TeamId = LastTeamId = teamId; // after the way: it keeps both
        LastTeam.IsRoom = mode == PVPMODE.Custom;
        CaptainId = captain;
        ChatMgr.Instance.BeginTeamChat(teamId);
    }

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

    /// <summary>The team's mode or map, not a cup or a map that was chosen before.</summary>
    void Play(CSRspJoinTeam record)
    {
        ModeMgr.Instance.SetCurrentMode(record.Mode);
        if (!IsRoom && WorkshopUtility.CheckTeamOPSettingIsWorkshop(record.Setting))
            WorkshopMgr.Instance.SetCurWorshopMap(record.Setting.Workshop.MapId, record.Setting.Workshop.SubMapId);
        else
            ModeMgr.Instance.PlayerSetPvpType(ePvpType.GameBase);
        if (!IsRoom)
            return;
        InitRoom(record.Setting, record.SlotPlayers);
        CustomInfo.InitBetFromPlayerData(record.BetData);
    }

    void EnterCupRoom(CSRspJoinTeam record)
    {
        foreach (var seat in record.SlotPlayers)
        {
            AddMember(seat.Id);
            if (seat.IsAI)
                SetReady(seat.Id, true);
        }
        serverRoomInfo = record.RoomInfo;
    }

    /// <summary>Nobody has to press a button after joining, except for those who may not play and in rooms where it costs much.</summary>
    void ReadyAfterJoining(JOINTEAMTYPE joinType)
    {
        var id = SelfPlayerInfo.UserId ?? "";
        if (IsCaptain(id) || IsReady(id) || !HallState.IsInstanceActive
            || joinType is JOINTEAMTYPE.Tournament or JOINTEAMTYPE.Reconnect || CustomInfo.BetData != null)
            return;
        if (!IsRoom || !WorkshopUtility.CheckTeamOPSettingIsWorkshop(CustomInfo.SettingData))
        {
            ReadyIfAllowed();
            return;
        }
        var room = TeamId;
        WorkshopMgr.Instance.FindVariant(CustomInfo.SettingData!.Workshop, variant =>
        {
            if (TeamId == room && WorkshopUtility.WorkshopRoomIsAutoReady(variant))
                ReadyIfAllowed();
        });
    }

    void OnUpdate()
    {
        _received.Expire();
        _upkeep.Update();
    }
}
