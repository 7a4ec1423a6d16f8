namespace Mirevo.Client.Lobby;

/// <summary>The player's team or room.</summary>
[AutoCreateSingleton]
public class TeamManager : Singleton<TeamManager>
{
    [Pending]
    public bool HasTeam => false;

    [Pending]
    public void ReqLeaveTeam(CSTcpMsg.Callback? callback = null) { }
}
