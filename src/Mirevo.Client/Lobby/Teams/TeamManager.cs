namespace Mirevo.Client.Lobby;

/// <summary>The player's team or room.</summary>
[AutoCreateSingleton]
public class TeamManager : Singleton<TeamManager>
{
    [Pending]
    public bool HasTeam => false;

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
