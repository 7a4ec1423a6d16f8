namespace Mirevo.Client.Lobby;

/// <summary>The player's team or room.</summary>
[AutoCreateSingleton]
public class TeamManager : Singleton<TeamManager>
{
    /// <summary>0 without a team.</summary>
    [Pending]
    public uint TeamId => 0;

    public bool HasTeam => TeamId != 0;

    /// <summary>The player is in a team or room.</summary>
    [Pending]
    public bool IsValid => false;

    /// <summary>Members who are no computer players.</summary>
    [Pending]
    public List<string> RealPlayerList { get; } = [];

    /// <summary>Told by the id.</summary>
    public static bool GetMemberIsAi(string id) => id.StartsWith("ai", StringComparison.OrdinalIgnoreCase);

    /// <summary>The player is in a room.</summary>
    [Pending]
    public bool IsEnterRoom() => false;

    [Pending]
    public void ReqJoinTeam(JoinTeamData data) { }

    [Pending]
    public void ReqLeaveTeam(CSTcpMsg.Callback? callback = null) { }

    public class JoinTeamData
    {
        public uint TeamId;
        public JOINTEAMTYPE JoinType;
        public bool IsFriend;
    }
}
