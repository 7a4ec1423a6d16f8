namespace Mirevo.Client.Lobby;

/// <summary>Who is in the team, how it is entered and left, and what it plays.</summary>
public partial class TeamManager
{
    /// <inheritdoc cref="LastTeam.Id"/>
    public uint LastTeamId { get => LastTeam.Id; set => LastTeam.Id = value; }

    public JOINTEAMTYPE LastJoinType => LastTeam.JoinType;

    public JOINTEAMTYPE joinTeamType { get => LastTeam.CurrentJoinType; private set => LastTeam.CurrentJoinType = value; }

    /// <inheritdoc cref="LastTeam.JoinedFriend"/>
    public bool isFriend { get => LastTeam.JoinedFriend; private set => LastTeam.JoinedFriend = value; }

    /// <inheritdoc cref="TeamMembers.Captain"/>
    public string? CaptainId { get => _members.Captain; set => _members.Captain = value; }

    /// <summary>Ids of the members, by place. In a room, only those who play.</summary>
    public List<string> MemberIds => _members.Ids;

    /// <inheritdoc cref="TeamMembers.Everybody"/>
    internal IReadOnlyCollection<string> Everybody => _members.Everybody;

    public bool IsMatching => CMatch.ExpectSec > 0;

    public HashSet<string> ReadyIds => _members.Ready;

    public uint MaxTeamMember => _members.MostPlayers;

    public bool IsTeamFull => _members.IsFull;

    /// <summary>Everyone is ready.</summary>
    public bool IsAllReady => _members.IsAllReady;

    public int ReadyNumber => ReadyIds.Count + MemberIds.Count(id => GetMemberIsAi(id) && !ReadyIds.Contains(id));

    /// <summary>Members who aren't computer players.</summary>
    public List<string> RealPlayerList => MemberIds.FindAll(id => !GetMemberIsAi(id));

    public int RealPlayerCnt => MemberIds.Count(id => !GetMemberIsAi(id));

    public List<string> GetAiPlayerList => MemberIds.FindAll(GetMemberIsAi);

    /// <summary>Somebody is still in the last match.</summary>
    public bool GetMemberIsBattle => MemberIds.Exists(id => TeamMembers.StatusOf(id) == PLAYERSTATUS.Pvp);

    /// <summary>Whether an id belongs to a computer player.</summary>
    public static bool GetMemberIsAi(string id) => PlayerInfo.IsComputer(id);

    public bool IsCaptain(string? userId) => userId == CaptainId && !IsInTournamentRoom;

    public bool IsInTeam(string userId) => IsRoom ? CustomInfo.IsContainPlayer(userId) : MemberIds.Contains(userId);

    public void AddMember(string userId) => _members.Add(userId);

    /// <param name="newCaptainId">Empty if the captain stays.</param>
    public void RemoveMember(string userId, string? newCaptainId) => _members.Remove(userId, newCaptainId);

    public bool IsReady(string userId) => _members.IsReady(userId);

    public void SetReady(string userId, bool ready) => _members.SetReady(userId, ready);

    public void ClearReadyIds() => ReadyIds.Clear();

    /// <summary>Whoever must not play now, or lacks the ticket for the room's map, is told so and doesn't get ready.</summary>
    public void ReqTeamReady(bool ready)
    {
        if (!ready || CanGetReady())
            Hall.Ask(new CSReqTeamReady { Id = SelfPlayerInfo.UserId, IsReady = ready });
    }

    /// <inheritdoc cref="TeamJoining.Create"/>
    public void ReqCreateTeam(PVPMODE mode, TeamOPSetting? settingData, Action? callback) => _joining.Create(mode, settingData, callback);

    public void ReqJoinTeam(JoinTeamData data) => _joining.Join(data);

    /// <inheritdoc cref="TeamJoining.LeaveAndJoin"/>
    public void CommonJoinTeam(JoinTeamData data, PVPMODE joinMode) => _joining.LeaveAndJoin(data);

    /// <inheritdoc cref="TeamJoining.Enter"/>
    public void EnterRoom(TeamBaseInfo room) => _joining.Enter(room);

    /// <param name="callback">Called after the player has left.</param>
    public void ReqLeaveTeam(Action? callback = null) => _joining.Leave(callback);

    /// <inheritdoc cref="TeamJoining.TellLostTeam"/>
    public void TellLostTeam() => _joining.TellLostTeam();

    /// <inheritdoc cref="TeamJoining.ChangeRoom"/>
    public void ReqTabRoom(Action callback) => _joining.ChangeRoom(callback);

    /// <param name="slot">Place of a computer player.</param>
    public void ReqKickOffPlayer(string userId, bool isAi, uint slot) =>
        Hall.Ask(new CSReqKickOffTeamPlayer { Id = userId, IsAI = isAi, Slot = isAi ? slot : 0 });

    /// <inheritdoc cref="TeamModes.BecomeRoom"/>
    public void ReqSwitchToRoom(TeamOPSetting settingData) => _modes.BecomeRoom(settingData);

    /// <inheritdoc cref="TeamModes.BecomeTeam"/>
    public void ReqSwitchMode(PVPMODE mode) => _modes.BecomeTeam(mode);

    /// <inheritdoc cref="TeamModes.Change"/>
    public void ReqTeamCaptainSetMode(PVPMODE mode, Action? callback) => _modes.Change(mode, callback);

    /// <inheritdoc cref="TeamModes.TakeMeleeAward"/>
    public void ReqGetMeleeTaskAward(Action? callback) => TeamModes.TakeMeleeAward(callback);

    bool CanGetReady() => !CMatch.MustNotPlay(ModeMgr.Instance.CurrentMode, "Punishment_5")
        && (!IsRoom || WorkshopMgr.Instance.CheckTicket(CustomInfo.SettingData?.Workshop));

    public class JoinTeamData
    {
        public uint TeamId;
        public JOINTEAMTYPE JoinType;
        public bool IsFriend;
        public string Pwd = "";

        /// <summary>Only for the rooms of tournaments.</summary>
        public ulong TournamentID;

        /// <summary>Called with the result.</summary>
        public Action<RESULT>? Callback;

        /// <summary>The team's map, for the windows that lead here; 0 for none.</summary>
        public int MapId;
        public int SubMapId;
    }
}
