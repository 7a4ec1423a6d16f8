using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>The team for which another program has started the game: the player joins it, and returns there when it ends.</summary>
public class LaunchedTeam : Singleton<LaunchedTeam>, IPlayerData
{
    const int InTime = 0, MatchTimedOut = 7, TeamGone = 24;
    const float JoinDelay = 1, MatchBegins = 3, BackAfterTimeOut = 2, BackAfterRefusal = 3;

    Routine? _enterRoutine;

    /// <summary>Called with the reason when the team of the launch ends.</summary>
    public Action<TEAM_DISMISS_REASON>? DismissCallback { get; set; }

    static CommonPlatformManager Launch => CommonPlatformManager.Instance;

    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        When(CMatch.OnMatchResult, _OnMatchError);
        When(CommonPlatformManager.Launched, GoToTeam);
    }

    public override void Uninitialize() => Scheduler.Instance.StopRoutine(ref _enterRoutine);

    /// <summary>Joins as soon as the lobby is ready.</summary>
    public void EnterPlatformRoom() => Scheduler.Instance.StartRoutine(_EnterPlatformRoom(), ref _enterRoutine);

    /// <summary>A launch without a team ends the way to the last one.</summary>
    void GoToTeam()
    {
        Scheduler.Instance.StopRoutine(ref _enterRoutine);
        if (!OnlineState.InLobby || Launch.RoomData is not { } room)
            return;
        if (TeamManager.Instance.TeamId != room.TeamId)
            EnterPlatformRoom();
    }

    IEnumerator _EnterPlatformRoom()
    {
        yield return Wait.Seconds(JoinDelay);
        while (HallConnector.Instance.State != HallConnector.ConnectionState.Online || UIHallLevelUp.HasInstance)
            yield return null;
        if (!OnlineState.InLobby || Launch.RoomData is not { } room)
            yield break;
        TeamManager.Instance.ReqJoinTeam(new TeamManager.JoinTeamData
        {
            TeamId = room.TeamId, JoinType = JOINTEAMTYPE.PlatMatch, Pwd = room.Token, Callback = OnJoined,
        });
    }

    void OnJoined(RESULT result)
    {
        if (result == RESULT.Success)
            return;
        Launch.SetErrorCode((int)result);
        if (TeamManager.Instance.HasTeam)
            Launch.CleraPlatformRoomData(); // the player stays there, and must not be called away when he leaves it later
        else
            Launch.GoBackPlatform(BackAfterRefusal);
    }

    [CsTcpMsgCallback(CSMsgID.NtfTeamDismiss)]
    void _OnNtfRoomDismiss(CSNtfTeamDismiss notice)
    {
        if (!Launch.IsCommonPlatformCreate || !TeamManager.Instance.HasTeam || TeamManager.Instance.TeamId != notice.TeamId)
        {
            ClearTeam();
            return;
        }
        DismissCallback?.Invoke(notice.Reason);
        switch (notice.Reason)
        {
            case TEAM_DISMISS_REASON.JoinTimeout:
                UIPopupTips.ShowLocalized("Team_Openplatform_tips_3");
                ClearTeam();
                break;
            case TEAM_DISMISS_REASON.EnterPvp:
                Scheduler.Instance.AddSingleTask(ClearTeam, MatchBegins);
                break;
            case TEAM_DISMISS_REASON.EnterPvpTimeout:
                Launch.GoBackPlatform(BackAfterTimeOut);
                ClearTeam();
                break;
        }
        Launch.CleraPlatformRoomData();
        Launch.SetErrorCode(notice.Reason switch
        {
            TEAM_DISMISS_REASON.JoinTimeout or TEAM_DISMISS_REASON.TeamInactive => TeamGone,
            TEAM_DISMISS_REASON.EnterPvpTimeout => MatchTimedOut,
            _ => InTime,
        });
    }

    [CsTcpMsgCallback(CSMsgID.NtfPvpReconnect)]
    void _ntfPVPReconnect(CSTcpMsg msg)
    {
        Launch.CleraPlatformRoomData();
        Launch.Stay();
        Scheduler.Instance.StopRoutine(ref _enterRoutine);
    }

    void _OnMatchError(RESULT ret)
    {
        if (ret != RESULT.FrequentPvp)
            return;
        Launch.CleraPlatformRoomData();
        Launch.SetErrorCode((int)ret);
    }

    static void ClearTeam() => TeamManager.Instance.ClearTeam(isClearLastTeam: true);
}
