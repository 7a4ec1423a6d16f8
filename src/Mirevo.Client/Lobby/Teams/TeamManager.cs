namespace Mirevo.Client.Lobby;

/// <summary>The player's team or room.</summary>
[AutoCreateSingleton]
public class TeamManager : Singleton<TeamManager>
{
    /// <summary>Anything about the team has changed.</summary>
    [Pending]
    public Action? RefreshTeamStatus;

    /// <summary>Something about a member has changed; with the id.</summary>
    [Pending]
    public Action<string>? TeamMemberInfoChangeDlg;

    /// <summary>0 without a team.</summary>
    [Pending]
    public uint TeamId => 0;

    public bool HasTeam => TeamId != 0;

    /// <summary>The player is in a team or room.</summary>
    [Pending]
    public bool IsValid => false;

    /// <summary>The team is a room.</summary>
    public bool IsRoom => ModeMgr.Instance.CurrentMode == PVPMODE.Custom;

    /// <summary>In the order of their places.</summary>
    [Pending]
    public List<string> MemberIds { get; } = [];

    /// <summary>Members who are no computer players.</summary>
    [Pending]
    public List<string> RealPlayerList { get; } = [];

    /// <summary>All but the captain have said that they are ready.</summary>
    [Pending]
    public bool IsAllReady => true;

    /// <summary>Told by the id.</summary>
    public static bool GetMemberIsAi(string id) => id.StartsWith("ai", StringComparison.OrdinalIgnoreCase);

    [Pending]
    public bool IsCaptain(string userId) => false;

    [Pending]
    public bool IsReady(string userId) => false;

    /// <summary>The player is on the way into a room.</summary>
    [Pending]
    public bool IsEnterRoom() => false;

    /// <summary>Invitations that wait for an answer.</summary>
    [Pending]
    public int GetInvitedCnt() => 0;

    [Pending]
    public void ReqJoinTeam(JoinTeamData data) { }

    [Pending]
    public void ReqLeaveTeam(CSTcpMsg.Callback? callback = null) { }

    /// <summary>The team has ended without a word of the player.</summary>
    [Pending]
    public void ClearTeam(bool isClearLastTeam) { }

    [Pending]
    public void ReqTeamReady(bool ready) { }

    /// <param name="slot">Names the place of a computer player.</param>
    [Pending]
    public void ReqKickOffPlayer(string userId, bool isAi, uint slot) { }

    public class JoinTeamData
    {
        public uint TeamId;
        public JOINTEAMTYPE JoinType;
        public bool IsFriend;
        public string Pwd = "";
        /// <summary>Told how it ended.</summary>
        public Action<RESULT>? Callback;
    }
}
