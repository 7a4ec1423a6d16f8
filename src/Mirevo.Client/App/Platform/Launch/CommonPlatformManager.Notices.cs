namespace Mirevo.Client.App;

/// <summary>Reacts when the team of the launch ends.</summary>
public partial class CommonPlatformManager
{
    const int InTime = 0, MatchTimedOut = 7, TeamGone = 24;
    const float MatchBegins = 3, BackAfterTimeOut = 2;

    [CsTcpMsgCallback(CSMsgID.NtfTeamDismiss)]
    void _OnNtfRoomDismiss(CSNtfTeamDismiss notice)
    {
        if (Data == null || !TeamManager.Instance.HasTeam || TeamManager.Instance.TeamId != notice.TeamId)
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
                GoBackPlatform(BackAfterTimeOut);
                ClearTeam();
                break;
        }
        CleraPlatformRoomData();
        SetErrorCode(notice.Reason switch
        {
            TEAM_DISMISS_REASON.JoinTimeout or TEAM_DISMISS_REASON.TeamInactive => TeamGone,
            TEAM_DISMISS_REASON.EnterPvpTimeout => MatchTimedOut,
            _ => InTime,
        });
    }

    [CsTcpMsgCallback(CSMsgID.NtfPvpReconnect)]
    void _ntfPVPReconnect(CSTcpMsg msg)
    {
        CleraPlatformRoomData();
        StopRoutines();
    }

    void _OnMatchError(RESULT ret)
    {
        if (ret != RESULT.FrequentPvp)
            return;
        CleraPlatformRoomData();
        SetErrorCode((int)ret);
    }

    static void ClearTeam() => TeamManager.Instance.ClearTeam(isClearLastTeam: true);
}
