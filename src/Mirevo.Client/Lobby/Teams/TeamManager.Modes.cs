namespace Mirevo.Client.Lobby;

/// <summary>Changes what the team plays.</summary>
public partial class TeamManager
{
    /// <summary>Turns the team into a custom room.</summary>
    public void ReqSwitchToRoom(TeamOPSetting settingData)
    {
        if (CMatch.ExpectSec > 0)
        {
            Refuse("Mode_Tips_7");
            return;
        }
        if (IsRoom)
            return;
        NameRoom(settingData);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqSetTeamMode, new CSReqSetTeamMode { Mode = PVPMODE.Custom, Setting = settingData }), TellFailure);
    }

    /// <summary>Turns a room into a plain team.</summary>
    public void ReqSwitchMode(PVPMODE mode)
    {
        if (mode != ModeMgr.Instance.CurrentMode && mode != PVPMODE.Custom)
            HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqSetTeamMode, new CSReqSetTeamMode { Mode = mode, Setting = new TeamOPSetting() }), TellFailure);
    }

    /// <summary>Changes the mode of a plain team.</summary>
    /// <param name="callback">Called if successful.</param>
    public void ReqTeamCaptainSetMode(PVPMODE mode, Action? callback)
    {
        if (!IsCaptain(SelfPlayerInfo.UserId))
        {
            Refuse("Mode_Tips_1");
            return;
        }
        UIScreenLock.Add(CSMsgID.ReqSwitchModeInTeam, LockTime, true);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqSwitchModeInTeam, new CSReqSwitchModeInTeam { NewMode = mode }), msg =>
        {
            UIScreenLock.Remove(CSMsgID.ReqSwitchModeInTeam);
            if (msg?.Rsp.ErrCode == RESULT.Success)
                callback?.Invoke();
        }, autoDiscernError: true);
    }

    /// <summary>Collects the award for this week's melee task.</summary>
    /// <param name="callback">Called if successful.</param>
    public void ReqGetMeleeTaskAward(Action? callback) => HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqGetMeleeAward, new CSReqGetMeleeAward()), msg =>
    {
        if (msg?.Rsp is not { ErrCode: RESULT.Success, GetMeleeAward.Awards: var awards })
            return;
        UIPopupAward.Show(AwardConsumeHandler.AddAward(awards));
        SelfPlayerInfo.MeleeIsAlreadyGet = true;
        callback?.Invoke();
    });

    [CsTcpMsgCallback(CSMsgID.NtfMeleeTaskProgress)]
    void NtfMeleeTaskProgress(CSTcpMsg msg)
    {
        if (msg.Ntf.MeleeTaskProgress is { } progress)
            SelfPlayerInfo.MeleeProgress = (int)progress.CurrTaskProgress;
    }

    [CsTcpMsgCallback(CSMsgID.NtfSetTeamMode)]
    void NtfSwitchMode(CSTcpMsg msg)
    {
        if (msg.Ntf.SetTeamMode is not { } notice)
            return;
        ModeMgr.Instance.SetCurrentMode(notice.Mode);
        if (IsRoom)
        {
            InitRoom(notice.Setting, notice.SlotPlayers);
            OpenRoom();
        }
        else
        {
            ReadyIfAllowed();
            UIHallSelectMode.CloseUI();
            LeaveRoomScreen();
            RemoveAllAiPlayer();
        }
        NotifyTeamStatusChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfSwitchModeInTeam)]
    void _NtfTeamSwitchMode(CSTcpMsg msg)
    {
        if (msg.Ntf.SwitchModeInTeam is not { NewMode: not PVPMODE.Custom } notice)
            return;
        if (HasTeam && notice.TeamID == TeamId)
        {
            ModeMgr.Instance.SetCurrentMode(notice.NewMode);
            UIHallSelectMode.CloseUI();
            if (!IsCaptain(SelfPlayerInfo.UserId))
            {
                ReqTeamReady(false);
                UIPopupTips.ShowLocalized("Mode_Tips_11", positiveFeedbackAudio: true);
            }
            ModeMgr.Instance.CurrentPvpType = ePvpType.GameBase;
        }
        NotifyTeamStatusChange();
    }
}
