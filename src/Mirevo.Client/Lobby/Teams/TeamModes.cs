namespace Mirevo.Client.Lobby;

/// <summary>Changes what the team plays.</summary>
sealed class TeamModes(TeamManager team)
{
    /// <summary>Turns the team into a custom room.</summary>
    public void BecomeRoom(TeamOPSetting setting)
    {
        if (TeamTexts.RefuseWhileSearching() || team.IsRoom)
            return;
        TeamJoining.NameRoom(setting);
        Hall.Ask(new CSReqSetTeamMode { Mode = PVPMODE.Custom, Setting = setting });
    }

    /// <summary>Turns a room into a plain team.</summary>
    public void BecomeTeam(PVPMODE mode)
    {
        if (mode != ModeMgr.Instance.CurrentMode && mode != PVPMODE.Custom)
            Hall.Ask(new CSReqSetTeamMode { Mode = mode, Setting = new TeamOPSetting() });
    }

    /// <summary>Changes the mode of a plain team.</summary>
    public void Change(PVPMODE mode, Action? done)
    {
        if (team.IsCaptain(SelfPlayerInfo.UserId))
            Hall.Ask(new CSReqSwitchModeInTeam { NewMode = mode }, done);
        else
            TeamTexts.Refuse("Mode_Tips_1");
    }

    /// <summary>Collects the award for this week's melee task.</summary>
    public static void TakeMeleeAward(Action? done) => Hall.Ask(new CSReqGetMeleeAward(), (CSRspGetMeleeAward taken) =>
    {
        AwardConsumeHandler.Give(taken.Awards);
        SelfPlayerInfo.MeleeIsAlreadyGet = true;
        done?.Invoke();
    });

    [CsTcpMsgCallback(CSMsgID.NtfMeleeTaskProgress)]
    void NtfMeleeTaskProgress(CSNtfMeleeTaskProgress progress) => SelfPlayerInfo.MeleeProgress = (int)progress.CurrTaskProgress;

    [CsTcpMsgCallback(CSMsgID.NtfSetTeamMode)]
    void NtfSwitchMode(CSNtfSetTeamMode notice)
    {
        if (team.IsRoom && notice.Mode != PVPMODE.Custom)
            team.StandUp();
        ModeMgr.Instance.SetCurrentMode(notice.Mode);
        LastTeam.IsRoom = team.IsRoom;
        if (team.IsRoom)
            team.InitRoom(notice.Setting, notice.SlotPlayers);
        else
        {
            team.ReadyIfAllowed();
            team.ModeChosenDlg.Invoke();
        }
        team.NotifyTeamStatusChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfSwitchModeInTeam)]
    void NtfTeamSwitchMode(CSNtfSwitchModeInTeam notice)
    {
        if (notice.NewMode == PVPMODE.Custom)
            return;
        if (team.HasTeam && notice.TeamID == team.TeamId)
        {
            ModeMgr.Instance.SetCurrentMode(notice.NewMode);
            team.ModeChosenDlg.Invoke();
            if (!team.IsCaptain(SelfPlayerInfo.UserId))
            {
                team.ReqTeamReady(false);
                UIPopupTips.ShowLocalized("Mode_Tips_11", positiveFeedbackAudio: true);
            }
            ModeMgr.Instance.CurrentPvpType = ePvpType.GameBase;
        }
        team.NotifyTeamStatusChange();
    }
}
