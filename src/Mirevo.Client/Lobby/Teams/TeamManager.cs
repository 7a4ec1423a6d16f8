namespace Mirevo.Client.Lobby;

/// <summary>The player's team or room.</summary>
[AutoCreateSingleton]
public class TeamManager : Singleton<TeamManager>, IPlayerData
{
    /// <summary>Raised when anything about the team has changed.</summary>
    [Pending]
    public Action? RefreshTeamStatus;

    /// <summary>Raised with a member's id when something about that member has changed.</summary>
    [Pending]
    public Action<string>? TeamMemberInfoChangeDlg;

    /// <summary>0 if the player has no team.</summary>
    [Pending]
    public uint TeamId => 0;

    public bool HasTeam => TeamId != 0;

    /// <summary>The player is in a team or room.</summary>
    [Pending]
    public bool IsValid => false;

    /// <summary>The team is a room.</summary>
    public bool IsRoom => ModeMgr.Instance.CurrentMode == PVPMODE.Custom;

    /// <summary>Ids of the members, by place.</summary>
    [Pending]
    public List<string> MemberIds { get; } = [];

    /// <summary>Members who aren't computer players.</summary>
    [Pending]
    public List<string> RealPlayerList { get; } = [];

    /// <summary>Everyone except the captain is ready.</summary>
    [Pending]
    public bool IsAllReady => true;

    /// <summary>Whether an id belongs to a computer player.</summary>
    public static bool GetMemberIsAi(string id) => id.StartsWith("ai", StringComparison.OrdinalIgnoreCase);

    [Pending]
    public bool IsCaptain(string userId) => false;

    [Pending]
    public bool IsReady(string userId) => false;

    /// <summary>Whether the player is currently joining a room.</summary>
    [Pending]
    public bool IsEnterRoom() => false;

    /// <summary>Number of unanswered invitations.</summary>
    [Pending]
    public int GetInvitedCnt() => 0;

    [Pending]
    public void ReqJoinTeam(JoinTeamData data) { }

    [Pending]
    public void ReqLeaveTeam(CSTcpMsg.Callback? callback = null) { }

    /// <summary>Forgets the team after it ended, without telling the server.</summary>
    [Pending]
    public void ClearTeam(bool isClearLastTeam) { }

    [Pending]
    public void ReqTeamReady(bool ready) { }

    /// <param name="slot">Place of a computer player.</param>
    [Pending]
    public void ReqKickOffPlayer(string userId, bool isAi, uint slot) { }

    public class JoinTeamData
    {
        public uint TeamId;
        public JOINTEAMTYPE JoinType;
        public bool IsFriend;
        public string Pwd = "";
        /// <summary>Called with the result.</summary>
        public Action<RESULT>? Callback;
    }
}
